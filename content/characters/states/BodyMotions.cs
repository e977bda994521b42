namespace HollowHunt;

/// <summary>How somebody stands, goes, crouches and falls: what the states of his whole body play.</summary>
sealed partial class BodyMotions
{
    readonly Creature who;
    readonly Moves[] more;
    readonly Gait sprint;
    readonly Motion idle;
    readonly Clip back;

    public BodyMotions(Creature who, Moves[] more)
    {
        (this.who, this.more) = (who, more);
        IsHuman = who.Walk == Gaits.Walk;
        sprint = IsHuman ? Gaits.Sprint
            : who.Chase with { Name = who.Chase.Name + " Faster", Speed = who.Chase.Speed * 1.25f, Cycle = who.Chase.Cycle * .88f };
        idle = IsHuman ? With(new(BodyParameter.Stands) { { 0, Clips.Idle }, { 1, Clips.IdleWary }, { 2, Clips.IdleSpent } }, m => m.Standing)
            // whatever else it can do, it stands like itself, but for a fight
            : more.Length == 0 ? who.Stand : new Blend(BodyParameter.Stands) { { 0, who.Stand }, { Fighting.Guard, Clips.GuardIdle } };
        // a monster turns, evades and backs off in its own posture
        back = IsHuman ? Clips.WalkBack : who.Walk with { Name = "Back", Speed = -.7f * who.Walk.Speed };
    }

    public bool IsHuman { get; }

    public Motion Going => Variants(BodyParameter.Goes, Steered(Free(), Tank()), m => m.Going);
    public Motion Strafing => Variants(BodyParameter.Strafes, Strafe(), m => m.Strafing);

    Clip Turn(int side) => IsHuman ? side > 0 ? Clips.TurnRight : Clips.TurnLeft : who.Walk with { Name = "Turn", Speed = 0, Turning = 90 * side };
    Clip Aside(int side) =>
        IsHuman ? side > 0 ? Clips.StrafeRight : Clips.StrafeLeft : who.Walk with { Name = "Strafe", Speed = 0, Sideways = who.Walk.Speed * side };

    /// <summary>"Forward" is 0.5 at a walk, 1 at a run and 2 at a sprint.</summary>
    Blend Free()
    {
        Blend free = new("Turn", "Forward")
        {
            { 0, 0, idle }, { -1, 0, Turn(-1) }, { 1, 0, Turn(1) },
            { 0, .5f, who.Walk }, { -1, .5f, Clips.Curve(who.Walk, -80, 4) }, { 1, .5f, Clips.Curve(who.Walk, 80, 4) },
            { 0, 1, who.Chase }, { -1, 1, Clips.Curve(who.Chase, -110, 11) }, { 1, 1, Clips.Curve(who.Chase, 110, 11) },
            { 0, 2, sprint },
        };
        if (IsHuman) return free;

        foreach (int side in (int[])[-1, 0, 1]) free.Add(side, who.Temper.Prowl, side == 0 ? who.Prowl : Clips.Curve(who.Prowl, 95 * side, 7));
        return free;
    }

    /// <summary>Steered like a tank, under a camera that stands still: the stick turns, and backwards is backwards.</summary>
    Blend Tank() => new("Horizontal", "Vertical")
    {
        { 0, 0, idle }, { -1, 0, Turn(-1) }, { 1, 0, Turn(1) }, { 0, -1, back }, { 0, .5f, who.Walk }, { 0, 1, who.Chase }, { 0, 2, sprint }
    };

    Blend Strafe()
    {
        var running = Around(who.Chase, Clips.RunBack, Clips.RunBackRight, Clips.RunBackLeft, Clips.StrafeRunRight, Clips.StrafeRunLeft);
        // at half the pace people walk, instead of taking half the steps of a run
        if (IsHuman)
            foreach (var (aside, ahead, gait) in new (float, float, Clip)[] { (0, .5f, who.Walk), (0, -.5f, back), (.5f, 0, Aside(1)), (-.5f, 0, Aside(-1)) })
                running.Add(aside, ahead, gait);
        return new("Movement Speed")
        {
            { 1, Around(who.Walk, back, IsHuman ? Clips.WalkBackRight : back, IsHuman ? Clips.WalkBackLeft : back, Aside(1), Aside(-1)) },
            { 2, running },
            { 3, Around(sprint, Clips.RunBack, Clips.RunBackRight, Clips.RunBackLeft, Clips.StrafeRunRight, Clips.StrafeRunLeft) },
        };
    }

    Blend Around(Gait ahead, Clip back, Clip backRight, Clip backLeft, Clip right, Clip left)
    {
        const float half = .707f;
        return new("Horizontal Strafe", "Vertical Strafe")
        {
            { 0, 0, idle }, { 0, 1, ahead }, { 0, -1, back }, { 1, 0, right }, { -1, 0, left },
            { half, half, Clips.Aslant(ahead, 1) }, { -half, half, Clips.Aslant(ahead, -1) }, { half, -half, backRight }, { -half, -half, backLeft },
        };
    }

    Motion Steered(Blend usual, Blend tank) => IsHuman ? new Blend(BodyParameter.Steers) { { 0, usual }, { 1, tank }, { 2, usual } } : usual;

    /// <summary>The usual one alone, unless a capability adds others.</summary>
    Motion Variants(string parameter, Motion usual, Func<Moves, Variant[]> added) =>
        more.Any(m => added(m).Length > 0) ? With(new(parameter) { { 0, usual } }, added) : usual;

    Blend With(Blend blend, Func<Moves, Variant[]> added)
    {
        foreach (var (id, motion) in more.SelectMany(added)) blend.Add(id, motion);
        return blend;
    }
}
