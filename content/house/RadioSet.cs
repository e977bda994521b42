/*
 * Builds a radio from boxes and tubes, together with its panel on the screen, and ties both to one
 * radioSystem. Radio makes that radioSystem, lets Panel and Volume build the controls and hang
 * them on it, puts the song manager into the scene, and last sets up the device that opens the
 * panel. The device comes last because it is handed the finished radio, panel and canvas. A use of
 * the device goes to RadioPanel.OpenOrClose; the controls call the radioSystem directly, or
 * through MoveSong for the place in the song.
 */
namespace HollowHunt;

/// <summary>
/// A wooden radio with a panel to work it. It plays the game's songs, and whatever players put into the folder "Music"
/// beside their saved games.
/// </summary>
static class RadioSet
{
    static readonly Material
        veneer = new() { Surface = SurfaceKind.Wood, Color = new(.42f, .24f, .12f), Shine = .6f },
        cloth = new() { Surface = SurfaceKind.Plain, Color = new(.6f, .5f, .34f) };

    /// <summary>Stands on the spot, and its front looks at whoever stands behind that.</summary>
    public static void Radio(this Site at)
    {
        // The wooden front lies at z = -.1, half of the depth .2. Cloth and scale are .006 thick
        // and centred at -.102, so they reach to -.105 and stand out of the wood instead of
        // flickering in its surface.
        at.Box(veneer, new(0, .15f, 0), new(.5f, .3f, .2f)).Box(cloth, new(-.09f, .16f, -.102f), new(.26f, .22f, .006f))
            .Box(Stuffs.Glow(new(1.1f, .7f, .3f)), new(.145f, .22f, -.102f), new(.15f, .07f, .006f));
        foreach (int side in (int[])[-1, 1])
            at.Tube(Stuffs.Steel, new(.145f + side * .045f, .09f, -.1f), new(.145f + side * .045f, .09f, -.13f), .022f, sides: 16);

        radioSystem radio = new() { radioVolume = .7f, repeatList = true, playSongsOnStart = true };
        var (panel, canvas) = Panel(radio);
        at.Prepare(Song.Lullaby, Song.Waltz, Song.March).Put(new("Songs")
        {
            new songsManager
            {
                useInternalSongsList = true, internalClips = [Song.Lullaby, Song.Waltz, Song.March], validExtensions = [".ogg", ".wav", ".mp3"],
                absolutePathBuild = System.IO.Path.Combine(UserFolders.Data, "Music")
            }
        });
        at.At(0, -.8f, -.35f).Device("Radio", "Choose a song", new("View") { Position = new(.3f, 1 - Usable.High, -.4f), Angles = new(4, 0, 0) },
            new() { panel.OpenOrClose }, false, radio, panel, canvas);
    }

    static (RadioPanel, SceneObject) Panel(radioSystem radio)
    {
        Label song = new() { Font = Look.Titles, Size = 34, Color = Look.Ember, Align = Align.Left, Wraps = false, TakesPointer = false };
        SceneObject name = new("Song") { Pane.At(Align.Center, 600, 60), new SceneObject("Name") { Pane.Fill(left: Look.RowIndent), song } };
        SceneObject play = Pieces.Button("Play", radio.playCurrentSong), pause = Pieces.Button("Pause", radio.pauseCurrentSong);
        RadioPanel panel = new() { radio = radio, play = play, pause = pause };
        var place = Pieces.SliderRow("How far it is", 0, panel.MoveSong);

        // a song of the list is a button with its name
        var choice = Pieces.Button("", null);
        // Set after the button is made, because the call passes the button itself along, which
        // tells selectSongOnList what was clicked.
        choice.Get<Button>().Clicked = new() { { radio.selectSongOnList, choice } };
        var list = Pieces.ScrollList("Songs", Pane.At(Align.Center, 600, 200));
        var songs = list.Get<ScrollView>().Content.SceneObject;
        songs.Add(choice);
        radio.currentSongNameText = song;
        radio.songLenghtSlider = place.Get<Slider>();
        (radio.playButton, radio.pauseButton) = (play, pause);
        (radio.songListElement, radio.songListElementParent) = (choice, songs);
        // Play shows at first and pause is hidden. OpenOrClose takes pause whenever play isn't
        // active, so one of the two should be showing.
        pause.Active = false;

        var board = panel.board = Pieces.Panel("Radio", Pane.At(Align.Right, 120, 0, 700, 860), Pieces.Heading("Radio"), name, play, pause,
            Pieces.Button("Next song", radio.setNextSong), Pieces.Button("Previous song", radio.setPreviousSong),
            place, Volume(radio), Pieces.ToggleRow("In any order", false, radio.setPlaySongsRandomlyState), list);
        board.Active = false;
        return (panel, new("Radio's panel") { new Canvas { Order = 4 }, board });
    }

    static SceneObject Volume(radioSystem radio)
    {
        // The scrollbar refers to handle and knob, and the track below must hold these same two
        // objects, or dragging would move something that isn't on the screen.
        Pane handle = Pane.Fill();
        Image knob = new() { Color = Look.Bone, Radius = 4, TakesPointer = false };
        radio.volumeScrollbar = new() { Handle = handle, HandleSize = .08f, Target = knob, Normal = new(.8f, .8f, .8f), Changed = { radio.setRadioVolume } };
        return new("Volume")
        {
            Pane.At(Align.Center, 600, Look.RowHeight), new Image { Color = Color.Clear }, radio.volumeScrollbar,
            new SceneObject("Text")
            {
                Pane.Fill(left: Look.RowIndent),
                new Label { Text = "Volume", Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Align = Align.Left, TakesPointer = false }
            },
            new SceneObject("Track")
            {
                new Pane
                {
                    // The anchors span the right half of the row, 300 of its 600. The size takes
                    // RowIndent off that, and the position moves it left by half as much, so the
                    // track still begins at the middle and ends RowIndent before the edge.
                    AnchorMin = new(.5f, .5f), AnchorMax = new(1, .5f), Size = new(-Look.RowIndent, 14), AnchoredPosition = new(-Look.RowIndent / 2, 0)
                },
                new Image { Color = Look.Bone.WithAlpha(.12f), Radius = 4, TakesPointer = false },
                new SceneObject("Handle") { handle, knob },
            },
        };
    }
}

/// <summary>Comes up before whoever uses a radio, with something selected for those without a mouse.</summary>
public class RadioPanel : Behaviour
{
    public radioSystem radio;
    public SceneObject board, play, pause;

    public void OpenOrClose()
    {
        board.Active = !board.Active;
        // Active already has its new value here. On opening, the button that shows is selected, as
        // a hidden one would be no use; on closing, null lets go of the selection.
        Interface.Select(board.Active ? play.Active ? play : pause : null);
    }

    /// <summary>
    /// The share isn't handed on: setSongPart takes no argument, and the radio holds the slider
    /// itself in songLenghtSlider.
    /// </summary>
    public void MoveSong(float share) => radio.setSongPart();
}
