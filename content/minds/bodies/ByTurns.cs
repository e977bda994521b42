namespace HollowHunt;

/// <summary>One stands and looks, and the other comes with her eyes shut; where the first doesn't see him, both wait.</summary>
public sealed class ByTurns : Bearing
{
    public Tied form;

    const float Mark = .1f;

    /// <summary>Metres by which one gets ahead of the other before they change.</summary>
    const float Change = 2.6f;

    /// <summary>How much faster than both one of them goes.</summary>
    const float Faster = 2.1f;

    /// <summary>Metres a second at which one of them goes at least.</summary>
    const float Least = 2.4f;

    /// <summary>Degrees by which they sway over the boot that stands.</summary>
    const float Sways = 9;

    /// <summary>Pairs of steps for each metre.</summary>
    const float Each = .62f;

    /// <summary>Seconds in which their swaying comes to rest.</summary>
    const float Rests = .5f;

    /// <summary>Degrees a second by which women of eighty turn round at the most.</summary>
    const float Turns = 260;

    /// <summary>Degrees by which a leg swings.</summary>
    const float Strides = 30;

    /// <summary>Metres by which its boot is lifted.</summary>
    const float Lifts = .16f;

    /// <summary>Metres by which all of her drops onto it.</summary>
    const float Drops = .05f;

    /// <summary>Metres within which each of them has somebody.</summary>
    const float Takes = .58f;

    /// <summary>Metres from her feet up to her eyes.</summary>
    const float Eyes = 1.4f;

    /// <summary>Seconds for which a shut door holds their rope.</summary>
    const float Holds = 30;

    /// <summary>The share of that time for which the next door holds it.</summary>
    const float Frays = .75f;

    /// <summary>The share of their pace that is left while a door holds their rope.</summary>
    const float Held = .04f;

    /// <summary>Metres to him within which they hardly go on while she who looks doesn't see him.</summary>
    const float Waits = 18;

    /// <summary>The share of their pace that is left while she who looks doesn't see him.</summary>
    const float Gropes = .35f;

    /// <summary>The share of their pace while they go off: each of them goes twice as fast as both.</summary>
    const float Unhurried = .6f;

    /// <summary>How many times that makes them calmer.</summary>
    const int Calms = 4;

    /// <summary>Metres behind the first of them at which a door falls shut that she had to break open.</summary>
    const float Behind = 1.3f;

    /// <summary>Seconds after which no door falls shut behind her any more.</summary>
    const float GivesUp = 3;

    /// <summary>Metres to a door that he can have shut.</summary>
    const float Shuts = 3;

    /// <summary>Where the second one stands beside the first when somebody turns round to them, and while they rest where there is room for it.</summary>
    static readonly Vector3 beside = new(1.3f, 0, 0);
    const float Room = 1.9f, StepsUp = 1.1f;

    /// <summary>Where she stands while the first one looks into a hiding place.</summary>
    static readonly Vector3 watches = new(.55f, 0, -1.3f);

    static readonly string[] names = ["Hither", "Yon"];

    readonly List<Vector3> way = [];
    /// <summary>Where their way has led them, and where they are seen.</summary>
    readonly Vector3[] feet = new Vector3[2], stands = new Vector3[2];
    readonly float[] reached = new float[2], swing = new float[2], strength = new float[2];
    readonly Quaternion[] turns = [Quaternion.Identity, Quaternion.Identity];
    /// <summary>Those that he has shut.</summary>
    readonly HashSet<doorSystem> his = [];
    List<doorSystem> doors;
    doorSystem shuts;
    Vector3[] joints;
    float gone, holds = Holds, stopsAt, since, until, paired;
    int comes, behind, caught;

    public override bool IsSolid => false;

    protected override void Begin() => joints = new Vector3[form.Pieces.Length + 1];

    protected override void Take()
    {
        Follow();
        if (guise.BroughtTo is { } slits) LookInto(slits);
        else
        {
            bool rests = strength[0] + strength[1] == 0 && !Mind.IsHunting
                && !Physics.Ray(feet[0] + Vector3.UnitY, turns[0] * beside, Room, GameLayers.Ground, triggers: false);
            paired = Maths.MoveTowards(paired, rests ? 1 : 0, Time.FrameTime / StepsUp);
            for (int i = 0; i < 2; i++) Stand(i);
        }
        Look();
        HoldUp();
        Vector3 from = stands[0] + turns[0] * form.Hands[0], to = stands[1] + turns[1] * form.Hands[1];
        form.Hang(from, to, MathF.Min(feet[0].Y, feet[1].Y), joints);
        for (int i = 0; i < form.Pieces.Length; i++)
            Animator.GetBone(form.Pieces[i]).SetPose(joints[i], Quaternion.Look((joints[i + 1] - joints[i]).Normalized));
    }

    void Follow()
    {
        var here = Walker.Position;
        if (way.Count == 0 || Vector3.Distance(way[0], here) > 3)
        {
            way.Clear();
            (reached[0], reached[1]) = (gone, gone - 1);
        }
        if (way.Count == 0) way.AddRange(CameFrom.Behind(Walker, (int)(form.Length / Mark) + 5, Mark));
        float step = Vector3.Distance(way[0], here);
        if (step > Mark)
        {
            way.Insert(0, here);
            way.RemoveAt(way.Count - 1);
            gone += Mark;
        }
        float speed = MathF.Max(Walker.Get<Body>().Velocity.WithY(0).Length() * Faster, Least);
        reached[comes] = Maths.MoveTowards(reached[comes], gone, speed * Time.FrameTime);
        if (gone - reached[comes] < .2f && reached[comes] - reached[1 - comes] > Change) comes = 1 - comes;
        for (int i = 0; i < 2; i++) reached[i] = MathF.Max(reached[i], gone - form.Length * .93f);
        if (shuts != null) reached[behind] = MathF.Min(reached[behind], stopsAt);
    }

    void Stand(int i)
    {
        var last = feet[i];
        float at = (gone - reached[i]) / Mark;
        int mark = Math.Clamp((int)at, 0, way.Count - 2);
        // not in each other's place
        var ahead = (way[Math.Max(mark - 3, 0)] - way[Math.Min(mark + 3, way.Count - 1)]).WithY(0).Normalized;
        if (ahead == default) ahead = Walker.Forward;
        feet[i] = Vector3.Lerp(way[mark], way[mark + 1], Math.Clamp(at - mark, 0, 1)) + Vector3.Cross(Vector3.UnitY, ahead) * (i * .5f - .25f);
        if (IsFaced) feet[i] = Walker.Position + (i == 0 ? default : Quaternion.Look(ToHim(Walker.Position)) * beside);

        float went = MathF.Min(Vector3.Distance(last, feet[i]), 1), before = swing[i];
        swing[i] += went * Each;
        strength[i] = Maths.MoveTowards(strength[i], went > .004f ? 1 : 0, Time.FrameTime / Rests);
        // with each boot that comes down the clapper strikes
        if ((int)(swing[i] * 2) != (int)(before * 2) && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);

        bool looks = i != comes || IsFaced;
        var faces = looks && Mind.IsHunting && Mind.Player != null ? ToHim(feet[i]) : ahead;
        var turned = Quaternion.Blend(turns[i], Quaternion.Look(faces), Maths.Approach(7, Time.FrameTime));
        turns[i] = Quaternion.RotateTowards(turns[i], turned, Turns * Time.FrameTime);
        float sways = MathF.Cos(swing[i] * MathF.Tau) * Sways * strength[i];
        var turn = turns[i] * Quaternion.Euler(strength[i] * 7, 0, sways);
        stands[i] = i == 0 ? feet[0] : Vector3.Lerp(feet[1], feet[0] + turns[0] * beside, Maths.SmoothStep(paired));
        Animator.GetBone(names[i]).SetPose(stands[i] + new Vector3(0, -Drops * MathF.Pow(1 - Maths.Repeat(swing[i] * 2, 1), 3) * strength[i], 0), turn);
        for (int boot = 0; boot < 2; boot++) Step(i, boot);
        Open(i, looks);
    }

    /// <summary>One boot stands and stays behind, while the other is hauled ahead.</summary>
    void Step(int i, int boot)
    {
        string name = $"{names[i]} Boot {boot + 1}";
        float at = Maths.Repeat(swing[i] + boot * .5f, 1) * 2, lifted = at > 1 ? MathF.Sin((at - 1) * MathF.PI) : 0;
        float swings = at < 1 ? 2 * at - 1 : MathF.Cos((at - 1) * MathF.PI);
        var leg = Animator.GetBone(name);
        leg.LocalPosition = Animator.Skeleton.Offset(Animator.Skeleton.Find(name).Value) + new Vector3(0, Lifts * lifted * strength[i], 0);
        leg.LocalRotation = Quaternion.About(Vector3.UnitX, (Strides * swings + 14 * lifted) * strength[i]);
    }

    /// <summary>The first lays her eye to a place where somebody may hide, and the other keeps watch behind her.</summary>
    void LookInto(Vector3 slits)
    {
        var turn = Quaternion.Look(Walker.Forward.WithY(0));
        var skeleton = Animator.Skeleton;
        var eye = skeleton.Position(skeleton.Find(Bone.Head).Value) - skeleton.Position(skeleton.Find(names[0]).Value) + guise.creature.Face.Middle;
        (stands[0], stands[1]) = (slits - turn * eye, Walker.Position + turn * watches);
        for (int i = 0; i < 2; i++)
        {
            turns[i] = turn;
            Animator.GetBone(names[i]).SetPose(stands[i], turn);
            Open(i, true);
        }
    }

    void Open(int i, bool looks)
    {
        var lids = Animator.GetBone($"{names[i]} Lids");
        lids.LocalPosition = Animator.Skeleton.Offset(Animator.Skeleton.Find($"{names[i]} Lids").Value) + (looks ? default : form.Lids[i]);
    }

    Vector3 ToHim(Vector3 from) => (Mind.Player.Transform.Position - from).WithY(0).Normalized;

    /// <summary>By the eyes of the one who stands.</summary>
    void Look()
    {
        var eyes = feet[1 - comes] + new Vector3(0, Eyes, 0);
        Mind.IsBlind = Mind.Player is { } him && Physics.Line(eyes, him.Transform.Position + new Vector3(0, 1.2f, 0), GameLayers.Opaque, triggers: false);
        Mind.Share = Mind.Now is Misses ? Unhurried : Mind is { IsSentOut: true, IsBlind: true, HasLostTrack: false, Distance: < Waits } ? Gropes : 1;
    }

    /// <summary>What he has shut before them shuts on their rope, and so does what somebody shuts between them.</summary>
    void HoldUp()
    {
        doors ??= Scenes.FindAll<doorSystem>();
        foreach (var one in doors)
            if (one.exit && Mind.Player is { } him && Vector3.Distance(him.Transform.Position, one.Transform.Position) < Shuts) his.Add(one);
        // in the end no door holds them
        if (shuts == null && Mind.IsInEarnest) return;

        if (shuts == null && doors.Find(IsBrokenOpen) is { } door) Stop(door, gone);
        else if (shuts == null && DoorOnRope() is { } between)
        {
            Stop(between, reached.Min());
            Catch();
        }
        if (shuts == null) return;

        // whoever stands there at a loss, or looks at somebody, still has to come through
        if (until == 0 && (Mind.Now is Misses || Mind.Now.Pace <= Pursuit.OnTheSpot)) since += Time.FrameTime;
        if (until == 0 && shuts.isDoorOpened() && (shuts.Transform.Position - Walker.Position).WithY(0).Length() > Behind)
        {
            shuts.closeDoors();
            Catch();
        }
        bool holdsThem = until > 0 && (shuts.exit || !shuts.isDoorOpened());
        if (holdsThem) Mind.Share = Held;
        if (!Mind.IsInEarnest && (until == 0 ? Time.Now < since + GivesUp : holdsThem && Time.Now < until)) return;

        if (holdsThem)
        {
            shuts.currentPlayerTransform = null;
            shuts.openDoors();
            holds *= Frays;
        }
        shuts = null;
    }

    /// <summary>By the one who walks for both.</summary>
    bool IsBrokenOpen(doorSystem door) =>
        door.enter && his.Remove(door) && door.currentPlayerTransform == Walker && door.characterList.Contains(Walker.SceneObject);

    /// <param name="at">How far the one behind gets.</param>
    void Stop(doorSystem door, float at)
    {
        (shuts, stopsAt) = (door, at);
        (since, until) = (Time.Now, 0);
        behind = reached[0] < reached[1] ? 0 : 1;
        Mind.PlayOn();
    }

    /// <summary>Their rope is in the door, as their card wants it.</summary>
    void Catch()
    {
        until = Time.Now + holds;
        if (caught++ < Calms) Mind.Tire();
    }

    /// <summary>A shut one between them, on the way that they went: the rope goes round corners.</summary>
    doorSystem DoorOnRope()
    {
        const int step = 6;
        Vector3 up = new(0, 1, 0);
        int first = (int)((gone - reached.Max()) / Mark), last = Math.Min((int)((gone - reached.Min()) / Mark), way.Count - 1);
        for (int mark = first; mark < last; mark += step)
            if (DoorLeaf.ShutBetween(way[mark] + up, way[Math.Min(mark + step, last)] + up) is { } door) return door;
        return null;
    }

    public override bool Touches(playerController somebody)
    {
        foreach (var place in feet)
            if ((somebody.Transform.Position - place).WithY(0).Length() < Takes && MathF.Abs(somebody.Transform.Position.Y - place.Y) < 1.3f) return true;
        return false;
    }
}
