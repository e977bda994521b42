namespace HollowHunt;

/// <summary>What a victim sees last: the killer's whole face, and nothing in between.</summary>
/// <remarks>
/// The picture is cut to, so nobody sees the killer take the place where there is room for it. A locker, a hedge or
/// a corner are no place to show a face, but there is always one a step away.
/// </remarks>
public partial class FaceToFace : Behaviour
{
    /// <summary>Seconds after the scream at which nothing may be between that face and the eyes.</summary>
    static readonly float[] moments = [0, Lunge, .5f, .9f, 1.3f];

    /// <summary>The share of it that may be hidden before whatever does so is left out of the picture.</summary>
    const float Spared = .03f;

    /// <summary>Metres: whatever is as large as this isn't missing from a picture without anybody seeing it.</summary>
    const float Missed = .9f;

    /// <summary>How many times as much as usual is seen where there is little room, at most; where there is less, there is none.</summary>
    const float Widest = 1.3f;

    /// <summary>What is left of a place in which there is no room for a face: its colour, and the share of light that a metre of it swallows.</summary>
    static readonly (Color, float) nowhere = (new(.002f, .002f, .003f), .35f);

    /// <summary>While nothing is heard, the view keeps still. Then the face comes, in so many seconds.</summary>
    const float Lunge = .13f;

    /// <summary>Seconds after the scream at which the view turns over, if it does.</summary>
    const float Turns = .12f;

    /// <summary>Seconds for which the view turns over.</summary>
    const float Turning = .3f;

    /// <summary>Seconds after the scream at which the light begins to pass over the face, if it does.</summary>
    const float Passes = .45f;

    /// <summary>Seconds in which the light passes over the face.</summary>
    const float Passing = .3f;

    /// <summary>Degrees by which a killer lays his head aside: no two deaths are quite alike.</summary>
    static readonly Vector2 tilts = new(3, 8);

    /// <summary>How fast the face comes nearer.</summary>
    static readonly Vector2 paces = new(.75f, 1);

    /// <summary>By how much farther away a face has to be for each degree, to stay whole.</summary>
    const float Wider = .008f;

    /// <summary>Metres around a face that comes last which stay free.</summary>
    const float NearBy = .1f;

    /// <summary>What his last light is like, and where it comes from, seen from his eyes: in a cupboard, from behind, and from below, as no face is ever
    /// seen.</summary>
    static readonly (Color Color, Vector3 From) cold = (new(.42f, .66f, 1), new(.42f, .3f, .1f)), red = (new(1, .2f, .1f), new(-.52f, .06f, .15f)),
        warm = (new(1, .86f, .7f), new(-.14f, -.3f, .05f));

    /// <summary>How bright his last light is on a face of the usual height.</summary>
    const float Bright = .42f;

    /// <summary>Metres that his last light reaches; a larger face is farther away.</summary>
    const float Reaches = 2.4f;

    /// <summary>Metres that a face is high for which the light is made.</summary>
    const float Usual = .36f;

    /// <summary>The share of all light that is left while something comes unseen.</summary>
    const float Blind = .004f;

    /// <summary>Seconds for which it is dark then: any longer, and the picture seems broken.</summary>
    const float Blinks = .05f;

    /// <summary>Half the height of a view, for each share of its distance at which a face ends, that the gap shows whole.</summary>
    const float GapFits = .74f;

    /// <summary>How many times its height a face is away in a view of 60 degrees.</summary>
    const float Nearness = 1.4f;

    public Animator animator;
    public Camera eye;
    public Light lamp;
    /// <summary>Shown to whoever is found where he hid: he still stands in there.</summary>
    public SceneObject gap;
    /// <summary>What is around both then, if it isn't the air of the place.</summary>
    public Atmosphere air;
    public Creature creature;

    /// <summary>How it kills, by where it caught its victim.</summary>
    [RunTime] public Kill Kill;

    /// <summary>The one that is shown now.</summary>
    public Face Face => Kill?.Then is { } then && goesOn && Time.Now - began > then.At + then.Takes ? then.Face : First;
    Face First => touch != null && Kill.Shows is { } shows ? Closer(shows) : Kill?.Shows ?? creature.Face;

    /// <summary>Seconds from the touch to the scream.</summary>
    public float Silence { get; private set; }

    readonly List<Renderer> inTheWay = [], leftOut = [];
    SceneObject skin;
    /// <summary>Null for one that is built like a human.</summary>
    Guise guise;
    Stirs stirs;
    Staging staging;
    Shot shot;
    Vector3 ahead, elsewhere, screamsAt, litFrom;
    bool goesOn;
    float began, side = 1, tilt, pace = 1, bright, begins;

    float Distance => DistanceTo(Kill.Shows ?? creature.Face) * Kill.Away;
    Transform Head => Guise.Seen(animator.SceneObject).GetBone(First.Bone);

    float DistanceTo(Face face) => face.Height * Nearness * MathF.Tan(30 * Maths.Radians) / MathF.Tan(Kill.View / 2 * Maths.Radians);

    protected override void OnAfterFrame()
    {
        if (!eye.Enabled && !lamp.Enabled) return;

        if (eye.Enabled && !lamp.Enabled) Begin();
        lamp.Enabled = eye.Enabled;
        if (!eye.Enabled)
        {
            End();
            return;
        }

        // whatever pushes it now, or pulls it down a stair
        animator.Transform.SetPose(shot.Stand, shot.Turn);
        guise?.Stay();
        float passed = Time.Now - began;
        if (passed < (touch == null ? 0 : Lunge)) Play(ClipAt(passed));
        stirs?.Show(passed + Rhythm.Silence);
        Cock(passed, ahead);
        float comes = Maths.SmoothStep(passed / Lunge), jolted = Kill.Jolt.Done(passed);
        eye.Exposure = DarkAt(passed);
        lamp.Intensity = (Kill.Flares ? bright * comes : bright) * Kill.Dark / eye.Exposure;
        var middle = Vector3.Lerp(screamsAt, MiddleAt(passed), touch == null ? comes : 1);
        float turned = OverAt(passed) + (Kill.Turns * side + tilt) * Maths.SmoothStep((passed - Turns) / Turning) + JoltsOver * side * jolted,
            far = FarAt(passed, shot.Room);
        middle += Free(middle + ahead * far,
            Quaternion.Look(-ahead, Vector3.UnitY) * new Vector3(Kill.Jolt.Aside * First.Height * side * comes * (1 - 2 * jolted), 0, 0));
        if (Kill.LitTo is { } to) lamp.Transform.LocalPosition = Vector3.Lerp(litFrom, to, Maths.SmoothStep((passed - Passes) / Passing));
        float whole = WholeFrom(middle, LooksWith(turned, 0)) * (touch == null ? comes : 1);
        if (whole > shot.Room) eye.FieldOfView = Widened(whole / shot.Room, eye.FieldOfView);
        far = MathF.Max(far, MathF.Min(shot.Room, whole));
        if (goesOn && Kill.Then is { } then && passed > then.At) GoOn(then, passed, ref middle, ref far, ref turned);
        Transform.SetPose(middle + ahead * far, LooksWith(turned, 1 - comes));
        if (passed >= 0 || touch != null) ClearTheWay(Array.ConvertAll(Spots(Face), spot => Staging.Look(Transform.Position, spot)));
    }

    Quaternion LooksWith(float turned, float aside) =>
        Quaternion.Look(-ahead, Vector3.UnitY) * Quaternion.About(Vector3.UnitZ, turned) * Quaternion.Euler(elsewhere * aside + Kill.Aside);

    float NearAt(float passed) => creature.Rhythm.Near(passed * pace);

    /// <summary>What is left of a face that comes nearer lies between the eyes and the mouth.</summary>
    Vector3 MiddleAt(float passed) => FaceOf(Head) + Head.Up * (First.Mouth * NearAt(passed));

    float FarAt(float passed, float room)
    {
        float jolted = Kill.Jolt.Done(passed), aslant = MathF.Abs(tilt) + Aslant * jolted,
            far = float.Lerp(MathF.Min(Distance * (1 + (begins - 1) * Math.Clamp(1 - passed / Lunge, 0, 1)), room),
                MathF.Min(room, Distance * (Kill.Ends + aslant * Wider)), NearAt(passed));
        far = MathF.Min(room, far * (1 + (Kill.Jolt.From - 1) * (touch == null ? Maths.SmoothStep(passed / Lunge) : 1) * (1 - jolted)));
        return touch == null ? far : NoFartherThanBefore(far, passed);
    }

    /// <summary>Degrees in which so many times as much is seen as in others.</summary>
    static float Widened(float times, float view) => 2 * MathF.Atan(MathF.Tan(view / 2 * Maths.Radians) * times) / Maths.Radians;

    /// <summary>How many times as much as usual has to be seen from as near as this, as under a low ceiling, for the whole face to be in the picture.</summary>
    float Widened(float room) =>
        MathF.Max(1, Distance * (Kill.Ends + (MathF.Abs(tilt) + Aslant) * Wider) / room);

    /// <summary>Degrees by which its jolt turns the face away from upright, or from upside down, which takes no more room.</summary>
    float Aslant => MathF.Abs(MathF.IEEERemainder(Kill.Jolt.Cocks + Kill.Jolt.Over, 180));

    /// <summary>Whatever its face is on is laid aside, over what its clip has just done.</summary>
    void Cock(float passed, Vector3 ahead)
    {
        float cocked = Kill.Jolt.Cocks * side * Kill.Jolt.Done(passed);
        if (cocked != 0) Head.Rotation = Quaternion.About(ahead, cocked) * Head.Rotation;
    }

    /// <summary>As far aside as there is no wall.</summary>
    static Vector3 Free(Vector3 from, Vector3 aside)
    {
        float far = aside.Length();
        if (far < .001f || !Physics.SphereCast(from, Staging.FromWalls, aside / far, out var wall, far, Staging.Full, triggers: false)) return aside;

        return aside * (wall.Distance / far);
    }

    /// <summary>Where there was no better place, and when a door swings before it, the face is seen all the same.</summary>
    void ClearTheWay((Vector3 From, Vector3 To)[] looks)
    {
        inTheWay.Clear();
        if (InBetween.Count(eye, animator.Transform.Parent, looks, things: inTheWay) <= looks.Length * Spared) return;

        if (inTheWay.Exists(static thing => thing.Bounds.Size is var size && MathF.Max(size.X, MathF.Max(size.Y, size.Z)) > Missed)) TakeAway();
        else LeaveOut(inTheWay);
    }

    void LeaveOut(List<Renderer> things)
    {
        foreach (var thing in things) thing.HiddenFrom = eye;
        leftOut.AddRange(things);
    }

    /// <summary>A wall that isn't there shows what is behind it. So nothing else is there either, and both are alone in the dark.</summary>
    void TakeAway()
    {
        inTheWay.Clear();
        foreach (var thing in Drawing.Renderers)
            if (thing.HiddenFrom == null && !thing.Transform.IsBelow(animator.Transform.Parent)) inTheWay.Add(thing);
        LeaveOut(inTheWay);
        if (Kill.Air.Dense == 0) CloseIn(Atmosphere.Current, nowhere);
    }

    Vector3[] Spots(Face face) => Features.Of(creature, face, Guise.Seen(animator.SceneObject));

    void GoOn(LastLook then, float passed, ref Vector3 middle, ref float far, ref float turned)
    {
        float gone = (passed - then.At) / then.Takes, comes = then.Unseen ? 1 : Maths.SmoothStep(gone);
        middle = Vector3.Lerp(middle, PlaceOf(then.Face), comes);
        far = float.Lerp(far, MathF.Min(touch == null ? shot.Room : far, DistanceTo(then.Face)), comes);
        turned += then.Over * side * comes;
        eye.Exposure = then.Unseen && passed < then.At + Blinks ? Blind : Kill.Dark;
        if (then.Light is { } light) lamp.Color = light;
        if (then.LitFrom is { } from) lamp.Transform.LocalPosition = from;
    }

    void Begin()
    {
        var mind = animator.Get<Mind>();
        var caught = Catching.Of(animator.Transform);
        touch = caught.HasFlag(Catch.Hidden) ? null : Touch.Of(animator.SceneObject, creature, mind?.State<Seizes>() is { WasLate: true });
        Silence = touch != null ? Rhythm.Gasp : Rhythm.Silence;
        began = Time.Now + Silence;
        animator.Get<HunterVoice>().Scream(Silence);
        // only the killer itself is seen
        skin = animator.Get<playerController>().characterMeshGameObject;
        if (skin != null) skin.Layer = 0;
        eye.LayerMask = ~(1 << GameLayers.Characters | 1 << GameLayers.Hunters | 1 << GameLayers.InHands | 1 << GameLayers.OnMap);
        animator.Get<Body>().IsKinematic = true;
        animator.StandUp();
        animator.Get<headTrack>().setHeadTrackEnabledState(false);
        // no blow that it was about to strike comes before its face
        animator.Play("Nothing", animator.LayerIndex("Meanwhile"));
        (animator.Root.LocalPosition, animator.Root.LocalRotation) = (default, Quaternion.Identity);
        Kill ??= Array.Find(creature.Kills, kill => kill.Where == Catch.Anywhere || (kill.Where & caught) != 0);
        begins = touch != null ? 1 : Kill.Begins;
        elsewhere = Kill.Looks;
        (lamp.Color, lamp.Transform.LocalPosition) = Kill.Where.HasFlag(Catch.Hidden) ? cold : Kill.Where == Catch.Anywhere ? warm : red;
        if (Kill.Light is { } light) lamp.Color = light;
        if (Kill.LitFrom is { } from) lamp.Transform.LocalPosition = from;
        litFrom = lamp.Transform.LocalPosition;
        if (Kill.Air.Dense > 0) CloseIn(Atmosphere.Current, Kill.Air);
        float larger = MathF.Max(1, First.Height / Usual);
        (bright, lamp.Range) = (Bright * MathF.Pow(larger, 1.7f) / Kill.Dark, Reaches * larger * Kill.Jolt.From);
        (eye.FieldOfView, eye.Exposure) = (Kill.View, Kill.Dark);
        side = Chance.Range(0, 2) * 2 - 1;
        elsewhere *= new Vector3(1, side, side);
        if (touch is { } seen) elsewhere = seen.Off;
        tilt = Chance.Range(tilts) * (Chance.Range(0, 2) * 2 - 1);
        pace = Chance.Range(paces);
        gap.Active = Kill.Where.HasFlag(Catch.Hidden) && caught.HasFlag(Catch.Hidden);
        // as wide as the face behind it
        gap.Transform.LocalScale = new(MathF.Max(1, MathF.Tan(Kill.View / 2 * Maths.Radians) / (Kill.Ends * GapFits)), 1, 1);
        (guise, stirs) = (animator.Get<Guise>(), animator.Get<Stirs>());
        guise?.Show(Qorvel_Utils.findMainPlayerTransformOnScene()?.Position ?? default, Kill);
        guise?.SetLayer(0);
        // there has to be room for the face that screams, wherever it comes from
        Play(Rhythm.Hush + Lunge);
        TakePlace(animator.Transform, Head);
        guise?.Stay();
        screamsAt = FaceOf(Head);
        eye.FieldOfView = Widened(Widened(shot.Room), Kill.View);
        ClearTheWay(Array.ConvertAll(Spots(First), spot => Staging.Look(screamsAt + ahead * FarAt(0, shot.Room), spot)));
        goesOn = Kill.Then is { } then && HasRoom(then);
        Play(ClipAt(-Silence));
    }

    /// <summary>Whether nothing hangs or stands between the eyes and what comes before them last.</summary>
    bool HasRoom(LastLook then)
    {
        Play(Rhythm.Hush + then.At + then.Takes);
        guise?.Stay();
        return staging.RoomAt(PlaceOf(then.Face), ahead, NearBy) >= MathF.Min(shot.Room, DistanceTo(then.Face));
    }

    void CloseIn(Atmosphere place, (Color Color, float Dense) with)
    {
        air.SkyTop = air.SkyHorizon = air.FogColor = with.Color;
        air.FogDensity = with.Dense;
        air.AmbientAbove = place.AmbientAbove;
        air.AmbientAround = place.AmbientAround;
        air.AmbientBelow = place.AmbientBelow;
        air.EyeRange = place.EyeRange;
        air.SceneObject.Active = true;
    }

    void Play(float seconds)
    {
        animator.Play(Kill.State, 0, seconds / Rhythm.Length);
        animator.Advance(0);
        guise?.Play(Kill.State, seconds / Rhythm.Length);
    }

    void End()
    {
        Kill = null;
        goesOn = false;
        touch = null;
        gap.Active = air.SceneObject.Active = false;
        animator.Get<HunterVoice>().Relent();
        foreach (var thing in leftOut) thing.HiddenFrom = null;
        leftOut.Clear();
        if (skin != null) skin.Layer = GameLayers.Hunters;
        guise?.SetLayer(GameLayers.Hunters);
        guise?.Leave();
        animator.Get<Body>().IsKinematic = false;
        animator.Get<headTrack>().setHeadTrackEnabledState(true);
    }

    /// <summary>It stands there before he sees anything.</summary>
    void TakePlace(Transform killer, Transform head)
    {
        var face = killer.ToLocalPoint(FaceOf(head));
        var looks = killer.ToLocalDirection(head.Rotation * Quaternion.Euler(First.Turn) * Vector3.UnitZ);
        looks = (looks with { Y = Math.Clamp(looks.Y, Kill.Ring > 0 ? -.95f : -.8f, First.Turn.X < 0 ? .95f : .45f) }).Normalized;
        staging = new()
        {
            Eye = eye, Killer = killer, Face = face, Looks = looks, Distance = Distance, Begins = begins, FarAt = FarAt,
            Moments = Array.ConvertAll(moments, passed => SeenAt(passed, killer, looks))
        };
        Play(Rhythm.Hush + Lunge);
        guise?.Stay();

        shot = staging.Find(Qorvel_Utils.findMainPlayerTransformOnScene()?.Position);
        killer.SetPose(shot.Stand, shot.Turn);
        ahead = shot.Turn * looks;
        if (Widened(shot.Room) > Widest)
        {
            TakeAway();
            shot = shot with { Room = Distance * MathF.Max(Staging.Enough, begins) };
        }
        // at once, as nothing is to vanish before his eyes
        foreach (var moment in staging.Moments) ClearTheWay(staging.LooksAt(moment, shot));
    }

    Staging.Moment SeenAt(float passed, Transform killer, Vector3 looks)
    {
        Play(Rhythm.Hush + passed);
        guise?.Stay();
        Cock(passed, killer.Rotation * looks);
        return new(passed, killer.ToLocalPoint(MiddleAt(passed)), Array.ConvertAll(Spots(First), killer.ToLocalPoint));
    }

    Vector3 PlaceOf(Face face) => Guise.Seen(animator.SceneObject).GetBone(face.Bone).ToWorldPoint(face.Middle);
    Vector3 FaceOf(Transform head) => head.ToWorldPoint(First.Middle);
}
