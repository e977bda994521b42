namespace HollowHunt;

/// <summary>Hangs in the air over a place that moves, comes after it a little late, and leans into whatever it does.</summary>
public class Hovering : Behaviour
{
    /// <summary>Seconds that it comes late, metres above its place from which it comes and to which it goes, and how far it keeps from walls.</summary>
    const float Late = .3f, High = 9, Wide = .35f;

    /// <summary>Degrees for each metre a second, for what it gains in one, and at most.</summary>
    const float LeansBySpeed = 4, LeansByPush = 1.6f, MostLean = 38;

    static readonly Color watches = new(1, .8f, .5f), threatens = new(1, .16f, .06f);

    public Transform body, turns;
    public SoundSource wings, joints, voice;
    public Light lamp;
    public LensFlare glare;
    /// <summary>A thin beam that shows whom it has in its sights.</summary>
    public SceneObject sight;

    /// <summary>It goes up and away.</summary>
    [RunTime] public bool leaves;

    Vector3 home, place, speed, lean, facing;

    protected override void OnCreate() => home = Transform.LocalPosition;

    protected override void OnEnable()
    {
        leaves = false;
        speed = lean = default;
        place = Transform.Parent.ToWorldPoint(home) + Vector3.Up * High;
        Watch(false);
    }

    // its place has moved by then, and it has turned
    protected override void OnAfterFrame()
    {
        float step = Time.FrameTime;
        if (step <= 0) return;

        var before = speed;
        place = Vector3.Smooth(place, Goal(), ref speed, Late);
        Transform.Position = place;

        var push = (speed - before) / step;
        lean = Vector3.Lerp(lean, (speed * LeansBySpeed + push * LeansByPush).WithY(0).ClampLength(MostLean), Maths.Approach(9, step));
        body.Rotation = Quaternion.About(Vector3.Cross(Vector3.Up, lean), lean.Length()) * turns.Rotation;

        wings.Pitch = Math.Clamp(1 + speed.Length() * .035f + push.Y * .02f, .8f, 1.7f);
        float turned = facing == default ? 0 : Vector3.Angle(facing, turns.Forward) / step;
        facing = turns.Forward;
        joints.Volume = Maths.Lerp(joints.Volume, Math.Clamp(turned / 220 - .15f, 0, 1), Maths.Approach(14, step));
    }

    Vector3 Goal()
    {
        var goal = Transform.Parent.ToWorldPoint(home);
        if (leaves) return goal + Vector3.Up * High;

        goal += new Vector3(MathF.Sin(Time.Now * 1.3f) * .05f, MathF.Sin(Time.Now * 2.1f) * .06f, MathF.Sin(Time.Now * 1.7f) * .04f);
        if (Transform.Parent.SceneObject.Get<AITurret>().turretAttacker is not { IsDestroyed: false } owner) return goal;

        // beside him there may be a wall
        var head = owner.Transform.Position + owner.Transform.Up * 1.5f;
        var way = goal - head;
        return Physics.Ray(head, way, out var wall, way.Length() + Wide, GameLayers.Ground, triggers: false)
            ? head + way.Normalized * MathF.Max(0, wall.Distance - Wide) : goal;
    }

    public void Watch(bool hasFound)
    {
        lamp.Color = glare.Color = hasFound ? threatens : watches;
        sight.Active = hasFound;
    }

    public void CalmDown()
    {
        Watch(false);
        voice.PlayOnce(Rotors.Calm);
    }

    /// <summary>Each sting throws it back.</summary>
    public void Kick(SceneObject fired) => speed -= turns.Forward * 1.1f;

    public void Fall()
    {
        Transform.Parent.SceneObject.Get<followObjectPositionUpdateSystem>().setFollowObjectActiveState(false);
        wings.Stop();
        joints.Stop();
        lamp.SceneObject.Active = false;
        voice.PlayOnce(Rotors.Breaks);
        Effects.Show(Effects.HitMetal, Transform.Position, Vector3.Up);
        Effects.Show(Effects.SmallExplosion, Transform.Position, Vector3.Up);
        Enabled = false;
    }
}

/// <summary>Has it come down from the sky, and go back up there. In a fight by turns it would act out of turn, and waits there until it is over.</summary>
public class WaspCall : Behaviour
{
    const float Goes = 1.1f;

    flyingTurretSystem turret;
    turnBasedCombatUISystem fight;
    Routine going;
    bool waits;

    bool IsHere => turret.IsAtHand && !turret.flyingTurretObject.GetBelow<Hovering>().leaves;

    protected override void OnStart() => (turret, fight) = (Get<flyingTurretSystem>(), Get<turnBasedCombatUISystem>());

    protected override void OnFrame()
    {
        bool isByTurns = fight is { menuOpened: true };
        if (isByTurns ? !IsHere : !waits) return;

        waits = isByTurns;
        if (IsHere == isByTurns) CallOrSendAway();
    }

    public void CallOrSendAway()
    {
        if (!turret.IsAtHand)
        {
            StopRoutine(ref going);
            turret.setFlyingTurretActiveState(true);
            return;
        }
        var flight = turret.flyingTurretObject.GetBelow<Hovering>();
        flight.leaves = !flight.leaves;
        if (flight.leaves) StartRoutine(ref going, SendAway(flight));
        else StopRoutine(ref going);
    }

    IEnumerator<Wait> SendAway(Hovering flight)
    {
        flight.voice.PlayOnce(Rotors.Calm);
        yield return Wait.Seconds(Goes);
        turret.setFlyingTurretActiveState(false);
    }
}
