/*
 * Shows two films on a canvas while the main camera itself draws nothing but a backdrop. One film
 * is staged: its Stage function builds a small set with its own camera, a lamp and a creature that
 * walks up. The other is a row of pictures which Lessons paints pixel by pixel. Each FilmPlayer
 * shares one Image with the canvas, and a function run each frame keeps both players going and
 * skips them on Space.
 */
namespace HollowHunt;

/// <summary>Two screens: one plays a staged scene over and over, the other a row of pictures. Space skips both.</summary>
public static class FilmNight
{
    public static readonly SceneRecipe Recipe = new("Film night", Build);

    static readonly Film arrival = new("Arrival", 5.5f)
    {
        Sound = Beds.Dread,
        Stage = () =>
        {
            var guest = Spinster.Beast.Make();
            // Worked out from the time and not added up, so no error gathers: at time 5.5 the
            // guest has come from z 5.2 to about 1.1, still 3.4 short of the eye.
            guest.Add(new EachFrame(static (guest, time) => guest.Transform.LocalPosition = new(0, 0, 5.2f - time * .75f)));
            guest.Transform.LocalAngles = new(0, 180, 0);
            return new("Set")
            {
                new Atmosphere
                {
                    AmbientAbove = new(.1f, .12f, .16f), AmbientAround = new(.08f, .09f, .12f), FogDensity = .05f, FogColor = new(.06f, .08f, .1f)
                },
                Stage.Part("Floor", Stage.Floor, new(0, -.5f, 0), new(14, 1, 24)),
                new SceneObject("Lamp")
                {
                    Position = new(1.6f, 3.4f, .6f), Angles = new(62, -50, 0),
                    Parts = [new Light
                    {
                        Kind = LightKind.Spot, Color = new(1, .85f, .6f), Intensity = 22, Range = 14, Angle = 95, InnerAngle = 40,
                        CastsShadows = true, Haze = .002f
                    }],
                },
                new SceneObject("Eye")
                {
                    Position = new(.5f, .75f, -2.3f), Angles = new(-4, -8, 0),
                    Parts = [new Camera { FieldOfView = 48, Backdrop = Backdrop.Color, BackdropColor = new(.05f, .06f, .08f) }]
                },
                guest,
            };
        },
    };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Eyes")
        {
            Tag = "MainCamera", Parts = [new Camera { LayerMask = 0, Backdrop = Backdrop.Color, BackdropColor = new(.03f, .03f, .035f) }, new SoundListener()]
        };
        Image left = new(), right = new();
        FilmPlayer staged = new() { Film = arrival, Loop = true, Screen = left, Voice = new() { Spatial = 0 } },
            pictures = new() { Film = new("Lessons", Lessons()), Loop = true, Screen = right };
        SceneObject projector = new("Projector") { staged, staged.Voice, pictures };
        projector.Add(new EachFrame((_, time) =>
        {
            // Starts both players the first time, and again whenever one has stopped.
            if (!staged.IsPlaying) staged.Play();
            if (!pictures.IsPlaying) pictures.Play();
            if (!Input.WasPressed(KeyCode.Space)) return;

            staged.Skip();
            pictures.Skip();
        }));
        yield return projector;
        yield return new("Canvas")
        {
            new Canvas { ReferenceSize = new(1280, 720) },
            new SceneObject("Large") { Pane.At(Align.Left, 30, 0, 800, 450), left }, new SceneObject("Small") { Pane.At(Align.Right, 30, 0, 380, 214), right },
        };
    }

    /// <summary>A stick figure learns to duck.</summary>
    static FilmPicture[] Lessons() => [.. Enumerable.Range(0, 4).Select(i =>
    {
        Picture picture = new(160, 90);
        // Rows count downwards, with the floor below row 78. Ducked, the head is centred on row 50
        // and reaches up to 43, clear of the beam on rows 35 to 39; upright it is centred on row
        // 28.
        int high = i is 1 or 2 ? 22 : 44;
        for (int y = 0; y < 90; y++)
            for (int x = 0; x < 160; x++)
            {
                bool body = MathF.Abs(x - 80) < 3 && y > 78 - high && y < 78, head = Vector2.Distance(new(x, y), new(80, 72 - high)) < 8;
                // Grows by 50 a picture: none, 50, 100, 150, so it first passes the figure at 80
                // in the third.
                bool beam = i > 0 && y is > 34 and < 40 && x < i * 50;
                picture[x, y] = body || head ? new(.1f, .1f, .12f) : beam ? new(.75f, .2f, .12f) : y > 78 ? new(.5f, .47f, .4f) : new(.86f, .83f, .74f);
            }
        return new FilmPicture(new Texture(picture), .8f);
    })];
}
