/*
 * Builds a corner for taking pictures and a lookout over the avenue, and holds the behaviours that
 * bring the corner to life. Build lays out the dais with two sitters, the tripod, the screens and
 * two walls; Lookout is called apart from it. A Sitter waves when a picture has caught him. Hung
 * looks for new files now and then and loads them into its frames in the background. LooseFrame
 * goes to where its user looks and carries a Hung with a single frame, so it shows the newest
 * picture; SetUser has to come before Hang.
 */
namespace HollowHunt;

/// <summary>A dais before a sheet, a camera on three legs to look through, and walls on which the latest pictures hang.</summary>
static class Atelier
{
    const float Deep = 8.2f;

    static readonly Material
        linen = new() { Surface = SurfaceKind.Plain, Color = new(.5f, .53f, .5f), Wear = .5f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .4f, .16f), Metal = .7f, Shine = .6f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.3f, .35f, .36f), Wear = .5f };

    public static void Build(Site at)
    {
        var dais = at.At(.8f, 0, Deep);
        dais.Block(boards, new(0, .11f, 0), new(4.6f, .22f, 2.4f), Ground.Wood).Block(linen, new(0, 1.6f, 1.3f), new(4.8f, 2.8f, .06f), Ground.Wood)
            .Tube(Stuffs.Oak, new(-2.6f, 3.05f, 1.3f), new(2.6f, 3.05f, 1.3f), .045f, sides: 8);
        foreach (int side in (int[])[-1, 1])
            dais.Rod(Stuffs.Iron, new(side * 2.5f, 0, 1.3f), new(side * 2.5f, 3.1f, 1.3f), .06f);
        // .22 is the top of the dais. Both are turned by about half, to look back along z at the
        // tripod, which stands at the same x as the dais.
        dais.At(-.75f, .22f, .35f).Turned(180).Put(Sitter.Make(Porter.Creature));
        dais.At(.7f, .22f, .1f).Turned(172).Put(Sitter.Make(Pip.Creature));
        dais.At(-2.6f, 0, -1.4f).Turned(25).Lantern(Lamps.Warm, 5, 8);
        Tripod(at.At(.8f, 0, 3.6f));
        SceneObject[] eyes = [Eye(-.6f, 1.5f, Deep - 2.6f), Eye(3, 2.2f, Deep - 1.4f)];
        TwoScreens.Put(at.At(4.6f, 0, 5.2f).Turned(90), eyes, Filters.Make);

        // Each eye is turned towards x .8, height 1.1, just between the two sitters, wherever it
        // is put itself.
        SceneObject Eye(float x, float y, float z) => at.Put(new("Eye")
        {
            Position = new(x, y, z), Angles = Quaternion.Look(new Vector3(.8f, 1.1f, Deep + .2f) - new Vector3(x, y, z)).Angles
        });
        Wall(at.At(-5.4f, 0, 5.4f).Turned(-90));
        WallForOne(at.At(-3.7f, 0, 9.9f));
        at.Prepare(Forces.Shutter);
    }

    /// <summary>Whoever puts his eye to it sees both on the dais.</summary>
    static void Tripod(Site at)
    {
        // Three legs, 120 degrees apart, run from one point at 1.28 down to the ground .42 from
        // the middle.
        for (int i = 0; i < 3; i++) at.Turned(i * 120).Rod(Stuffs.Oak, new(0, 1.28f, 0), new(0, 0, -.42f), .04f);
        at.Box(Stuffs.Oak, new(0, 1.45f, 0), new(.34f, .32f, .12f)).Box(Stuffs.Oak, new(0, 1.45f, .27f), new(.24f, .24f, .04f))
            .Tube(Stuffs.Dark, new(0, 1.45f, .05f), new(0, 1.45f, .27f), .16f, .12f, 4).Tube(brass, new(0, 1.45f, .28f), new(0, 1.45f, .38f), .055f, .065f, 12)
            .Solid(new(0, .8f, .1f), new(.4f, 1.6f, .4f), Ground.Wood);
        // The lens sits at .6, beyond the end of the brass tube at .38, so that the camera doesn't
        // see itself.
        var hole = PeepHole.Make("Camera", new("Lens") { Position = new(0, 1.45f, .6f) });
        at.Put(hole);
        at.Device("Camera", "Look through it", null, hole.Get<PeepHole>().SetUser, hole.Get<PeepHole>().ShowUser);
    }

    static void Wall(Site at)
    {
        const float wide = 6.2f, high = 2.7f;
        at.Block(boards, new(0, high / 2, .05f), new(wide, high, .1f), Ground.Wood).Box(Stuffs.Oak, new(0, high + .04f, -.25f), new(wide + .3f, .07f, .9f));
        Hung latest = new();
        // i % 3 - 1 gives -1, 0 and 1 for the columns, and the first three go into the upper row.
        // A frame is 1.7 by 1 on the outside, which leaves .25 between columns and .06 between
        // rows.
        for (int i = 0; i < 6; i++)
        {
            var place = at.At((i % 3 - 1) * 1.95f, i < 3 ? 1.98f : .92f, -.01f);
            place.Box(Stuffs.Oak, default, new(Hung.Size.X + .1f, Hung.Size.Y + .1f, .04f))
                .Box(Stuffs.Dark, new(0, 0, -.005f), new(Hung.Size.X, Hung.Size.Y, .035f));
            // The order of this list is the order of age: the first frame gets the newest picture.
            latest.frames.Add(place.Put(Hung.Print()));
        }
        at.Put(new("Latest pictures") { latest });
        at.At(0, 0, -1.6f).Says("Pictures", "-ACTION NAME- lets your eye fly off for one. The latest hang here.", 2.2f, 0, Photography.Leave);
    }

    /// <summary>The latest picture once more, for somebody to hang where he likes it best.</summary>
    static void WallForOne(Site at)
    {
        const float wide = 3.4f, high = 2.7f;
        at.Block(linen, new(0, high / 2, .05f), new(wide, high, .1f), Ground.Wood).Box(Stuffs.Oak, new(0, high + .04f, 0), new(wide + .2f, .07f, .3f));
        var frame = LooseFrame.Make();
        // The box is what the nail can hit, 2 by 1.7 around height 1.4, flush with the wall. The
        // frame is 1.275 by .75 after scaling, so at the outermost spot it reaches 1.64 of 1.7 to
        // the side, and from .175 to 2.625 in height.
        at.Put(new("Wall for one picture")
        {
            // no part of the frame hangs over an edge
            Layer = GameLayers.Unseen, Parts = [new BoxCollider { Center = new(0, 1.4f, .05f), Size = new(wide - 1.4f, high - 1, .1f) }, frame.SceneObject]
        });
        at.At(0, 0, -.4f).Device("Framed picture", "Hang it where you look", null, frame.SetUser, frame.Hang);
    }

    /// <summary>From the lake one can look over the whole avenue.</summary>
    public static void Lookout(Site avenue, float length, Site corner)
    {
        // A longer avenue is flown over only up to 150. With a length of 100 the flight's points
        // start at z 4, 30, 62 and 95, and with 200 at 6, 45, 93 and 142.5.
        float end = MathF.Min(length, 150);
        var flight = Vista.Make("Over the Yard", 11, (new(0, 7, end * .04f), new(0, 2, end * .04f + 40)), (new(-5, 11, end * .3f), new(4, 2, end * .3f + 50)),
            (new(5, 12, end * .62f), new(-4, 2, end * .62f + 50)), (new(0, 15, end * .95f), new(0, 4, end + 45)));
        avenue.Put(flight);
        var post = avenue.At(3.4f, 0, -1.2f);
        post.Tube(Stuffs.Iron, default, new(0, 1.2f, 0), .06f, .05f, 10).Tube(Stuffs.Iron, default, new(0, .05f, 0), .2f, sides: 14)
            .Tube(brass, new(0, 1.42f, -.24f), new(0, 1.46f, .26f), .06f, .085f, 14).Ball(brass, new(0, 1.3f, 0), new(.17f, .2f, .17f), 10)
            .Solid(new(0, .7f, 0), new(.24f, 1.4f, .24f), Ground.Metal);
        post.Device("Telescope", "Look over the Yard", null, flight.Get<Vista>().SetUser, flight.Get<Vista>().ShowUser);
    }
}

/// <summary>Waves to whoever has taken his picture.</summary>
public class Sitter : Behaviour
{
    public static SceneObject Make(Creature who)
    {
        Sitter sitter = new();
        var made = StandIn.Make(who, default);
        made.Add(sitter);
        // May be called again and again, so he waves for each picture that finds him.
        made.Add(new eventObjectFoundOnCaptureSystem { callEventMultipleTimes = true, eventToCallOnCapture = { sitter.Wave } });
        return made;
    }

    public void Wave()
    {
        if (Get<playerController>().isDead) return;

        // Blends over a quarter of a second into the layer "Meanwhile", looked up by its name,
        // which the animator must therefore have.
        var body = Get<Animator>();
        body.CrossFade(Clips.Welcome.Name, .25f, body.LayerIndex("Meanwhile"));
    }
}

/// <summary>A frame that goes to the spot of a wall at which its user looks.</summary>
public class LooseFrame : Behaviour
{
    const float Size = .75f, Thick = .04f;

    /// <summary>The eye may be a few steps behind him.</summary>
    const float FromEye = 7;

    public simpleRaycastPlacementDetector nail;
    public SoundSource knock;
    /// <summary>Swings until it hangs straight.</summary>
    public Transform frame;

    Routine swinging;

    /// <summary>
    /// The spot is kept as three numbers relative to the wall. They read and write the Transform
    /// itself, and setting one leaves the other two alone.
    /// </summary>
    [Kept] float Across { get => Transform.LocalPosition.X; set => Transform.LocalPosition = Transform.LocalPosition with { X = value }; }
    [Kept] float High { get => Transform.LocalPosition.Y; set => Transform.LocalPosition = Transform.LocalPosition with { Y = value }; }

    /// <summary>A wall has two sides.</summary>
    [Kept] float Ahead
    {
        get => Transform.LocalPosition.Z;
        // The side follows from the sign: -.1 is in front and turns the frame by 180, as Make
        // does, and anything from 0 up leaves it unturned for the back.
        set => Transform.SetLocalPose(Transform.LocalPosition with { Z = value }, Quaternion.Euler(0, value < 0 ? 180 : 0, 0));
    }

    /// <summary>Its front is that of the wall, as of all that hangs on one.</summary>
    public static LooseFrame Make()
    {
        Site wood = new();
        wood.Box(Stuffs.Oak, default, new(Hung.Size.X + .1f, Hung.Size.Y + .1f, Thick))
            .Box(Stuffs.Dark, new(0, 0, -.005f), new(Hung.Size.X, Hung.Size.Y, Thick - .005f));
        var print = Hung.Print();
        Hung latest = new() { frames = [print] };
        // back to the wall, from where the nail leaves it
        SceneObject frame = new("Frame") { Position = new(0, 0, Thick / 2 - .1f / Size), Angles = new(0, 180, 0), Parts = [.. wood.Finish(), print] };
        LooseFrame loose = new()
        {
            nail = new() { raycastLayermask = 1 << GameLayers.Unseen, raycastDistance = FromEye }, frame = frame.Transform,
            knock = new() { Sound = Impacts.Wood, Volume = .6f, NearDistance = 1.5f, FarDistance = 16 }
        };
        // Turned by 180 and scaled by .75, the inner offset of .02 - .133 becomes .085 towards the
        // wall. From -.1 that puts the middle of the frame at -.015, and as it is .03 thick its
        // back touches the wall at 0.
        SceneObject made = new("Loose picture")
        {
            Position = new(-.6f, 1.3f, -.1f), Angles = new(0, 180, 0), Scale = new(Size), Parts = [loose, loose.nail, loose.knock, latest, frame]
        };
        // The nail moves the whole object while Swing turns only the frame inside it, so neither
        // undoes the other.
        loose.nail.mainTransform = made.Transform;
        return loose;
    }

    /// <summary>
    /// Gives the nail the player's own view to aim along, and has to be called before Hang.
    /// </summary>
    public void SetUser(SceneObject player) => nail.raycastDirection = player.Get<playerComponentsManager>().mainPlayerCamera.lookTransform;

    public void Hang()
    {
        // Moves the picture first, so that the knock, which is part of it, sounds from the new
        // spot.
        nail.activePlacement();
        knock.Play();
        StartRoutine(ref swinging, Swing());
    }

    IEnumerator<Wait> Swing()
    {
        const float seconds = .9f, widest = 5;
        for (float gone = 0; gone < seconds; gone += Time.FrameTime)
        {
            // Falls from 1 to 0, and its square makes the swing fade fast at first: 5 degrees at
            // the start, 1.25 at half time.
            float rest = 1 - gone / seconds;
            frame.LocalRotation = Quaternion.Euler(0, 180, widest * rest * rest * MathF.Cos(gone * 16));
            yield return Wait.Frame;
        }
        // The loop ends before rest is exactly 0, so the frame is set straight here.
        frame.LocalRotation = Quaternion.Euler(0, 180, 0);
    }
}

/// <summary>Frames that show what was taken last, the newest first.</summary>
public class Hung : Behaviour
{
    const float LookEvery = 1.5f, SeenFrom = 40;

    public static readonly Vector2 Size = new(1.6f, .9f);

    /// <summary>
    /// One by one in size, so that the scale of a print is its width and height in the frame.
    /// </summary>
    static readonly Mesh sheet = new MeshBuilder().Quad(new(-.5f, -.5f, 0), new(-.5f, .5f, 0), new(.5f, .5f, 0), new(.5f, -.5f, 0)).Build("Print");

    public List<SceneObject> frames = [];

    string[] shown = [];
    float nextLook;
    Routine hanging;

    public static SceneObject Print()
    {
        // The dark board reaches forward to -.0225, so at -.03 the print lies just before it. It
        // stays hidden until it has a picture.
        SceneObject print = new("Print")
        {
            Position = new(0, 0, -.03f), Scale = new(Size, 1),
            Parts = [new MeshRenderer { Mesh = sheet, Material = new(Shader.Unlit), CastsShadows = false }]
        };
        print.Active = false;
        return print;
    }

    protected override void OnFrame()
    {
        // Waits until the last hanging is done, so two never fill the same frames. If no capture
        // system is found, nextLook stays as it is and the next frame tries again.
        if (Time.RealNow < nextLook || hanging is { IsRunning: true } || Scenes.Find<cameraCaptureSystem>() is not { } pictures) return;

        nextLook = Time.RealNow + LookEvery;
        // The next look is already set, so a wall far away also checks only every 1.5 seconds.
        // Without a main camera it goes on as if near.
        if (Camera.Main is { } eye && Vector3.Distance(eye.Transform.Position, Transform.Position) > SeenFrom) return;

        string[] latest = [.. pictures.FileNames().Reverse().Take(frames.Count)];
        // Compares names in their order, so a deleted picture moves the others up just as a new
        // one pushes them on.
        if (!latest.SequenceEqual(shown)) StartRoutine(ref hanging, Hang(pictures, latest));
    }

    /// <summary>One after the other, so that nobody waits for them.</summary>
    IEnumerator<Wait> Hang(cameraCaptureSystem pictures, string[] latest)
    {
        for (int i = 0; i < frames.Count; i++)
        {
            string file = i < latest.Length ? latest[i] : null;
            // Only the reading is done in the background; the texture is made further down, in the
            // routine itself. Without a file there is nothing to read, and the frame is emptied.
            var reading = Background.Run(() => file == null ? null : pictures.Read(file));
            while (!reading.IsCompleted) yield return Wait.Frame;

            // A failed reading counts as no picture, which hides the frame and lets the others go
            // on.
            var picture = reading.IsCompletedSuccessfully ? reading.Result : null;
            frames[i].Active = picture != null;
            if (picture == null) continue;

            // as much of it as the frame can hold
            frames[i].Get<MeshRenderer>().Material = new(Shader.Unlit) { Texture = new(picture) };
            // Above 1 the picture is wider than the frame. A square one has .5625 and becomes .9
            // by .9; one of 2 to 1 has 1.125 and becomes 1.6 by .8.
            float share = picture.Width / (float)picture.Height / (Size.X / Size.Y);
            frames[i].Transform.LocalScale = new(Size.X * MathF.Min(share, 1), Size.Y / MathF.Max(share, 1), 1);
        }
        // Set only at the end, so a hanging that was broken off starts anew at the next look.
        // Files that couldn't be read count as shown until the list changes.
        shown = latest;
    }
}
