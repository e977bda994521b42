namespace HollowHunt;

/// <summary>Takes a body out of sight as its <see cref="Exit"/> says. Then it is somewhere else.</summary>
public sealed class Departure : Behaviour
{
    /// <summary>The bodies that are seen.</summary>
    public Transform[] bodies;

    (Vector3 Place, Vector3 Scale)[] before;
    Vector3 goal;
    float since;

    public bool IsOn { get; private set; }

    Mind Mind => Get<Mind>();
    Exit Exit => Mind.creature.Goes;

    /// <param name="place">Where it is afterwards.</param>
    public void Begin(Vector3 place)
    {
        IsOn = true;
        (since, goal) = (Time.Now, place);
        Sounds.PlayAt(Mind.creature.Feels, Transform.Position + Vector3.UnitY, group: SoundGroup.Danger);
    }

    /// <summary>It is all there again, wherever it is.</summary>
    public void End()
    {
        IsOn = false;
        Restore();
    }

    protected override void OnFrame()
    {
        Restore();
        // its face is being shown
        if (IsOn && Get<Body>().IsKinematic) IsOn = false;
        if (!IsOn || Time.Now < since + Exit.Seconds) return;

        IsOn = false;
        // he may have gone on meanwhile, and looked round
        Mind.TurnUpAt(goal);
    }

    // whatever has moved its bodies in this frame has done so
    protected override void OnAfterFrame()
    {
        if (!IsOn) return;

        float gone = MathF.Min((Time.Now - since) / Exit.Seconds, 1);
        gone *= gone;
        before = [.. bodies.Select(static body => (body.LocalPosition, body.LocalScale))];
        foreach (var body in bodies)
        {
            body.Position += new Vector3(0, Exit.Up * gone, 0);
            body.LocalScale *= Vector3.Lerp(Vector3.One, Exit.Left, gone);
        }
    }

    void Restore()
    {
        if (before == null) return;

        for (int i = 0; i < bodies.Length; i++) (bodies[i].LocalPosition, bodies[i].LocalScale) = before[i];
        before = null;
    }
}
