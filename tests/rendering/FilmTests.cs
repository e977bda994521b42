/*
 * Tests the film player with a film of pictures and with one staged as a scene of its own. The
 * first test follows pictures, sound and the Ended event through playing, skipping, stopping and
 * looping. The second checks that the stage keeps out of the running game while it plays and is
 * gone afterwards.
 */
namespace HollowHunt.Tests;

public class FilmTests : SceneTest
{
    [Fact]
    public void Pictures_follow_each_other_also_while_the_game_stands_still()
    {
        Texture first = new(new Picture(2, 2)), second = new(new Picture(2, 2));
        Image screen = new();
        SoundSource voice = new();
        // The pictures last .5 + 1 = 1.5 seconds and the sound 3, so the voice falls silent in
        // time only if the player stops it.
        FilmPlayer player = new()
        {
            Film = new("Lesson", [new(first, .5f), new(second, 1)]) { Sound = new("Hum", new float[Sound.Rate * 3]) }, Screen = screen, Voice = voice
        };
        Add(new("Screen") { player, voice });
        Add(new("Canvas") { new Canvas(), new SceneObject("Image") { screen } });
        int ends = 0;
        player.Ended += () => ends++;
        // The game's time stands still from here on, and the film has to run all the same.
        Time.SetPace(this, 0);

        player.Play();
        Assert.Same(first, screen.Texture);
        Run(.7f);
        Assert.Same(second, screen.Texture);
        Assert.True(voice.IsPlaying);
        Run(1);
        // .7 and 1 second make 1.7, past the end at 1.5.
        Assert.Equal((1, false, false), (ends, player.IsPlaying, voice.IsPlaying));

        player.Play();
        player.Skip();
        player.Play();
        player.Stop();
        // Of Skip and Stop only one may add to the count, which stood at 1.
        Assert.Equal(2, ends);

        player.Loop = true;
        player.Play();
        Run(1.7f);
        // 1.7 seconds are .2 into the second round, so the first picture is back, and starting
        // over does not count as an end.
        Assert.Same(first, player.Texture);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void A_staged_film_builds_its_scene_far_away_and_takes_it_down()
    {
        int made = 0;
        FilmPlayer player = new()
        {
            Film = new("Arrival", 1) { Stage = () => new($"Set {++made}") { new Atmosphere(), new SceneObject("Eye") { new Camera() } } }
        };
        var screen = Add(new("Screen") { player });
        var air = Atmosphere.Current;

        player.Play();
        Run(.5f);
        var set = Scenes.FindObject("Set 1");
        // The set has a camera and an air of its own; far below, and kept out of the lists checked
        // next, they change nothing in the game's picture.
        Assert.True(set.Transform.Position.Y < -1000);
        Assert.Empty(Drawing.Cameras.ToArray());
        Assert.Same(air, Atmosphere.Current);

        Run(.6f);
        Assert.Null(Scenes.FindObject("Set 1"));

        player.Play();
        // Switching off the player's object in the middle of a film must take the set down as
        // well.
        screen.Active = false;
        RunFrame();
        Assert.True(Scenes.FindObject("Set 2") == null && !player.IsPlaying);
    }
}
