namespace HollowHunt;

/// <summary>
/// Whoever throws itself against a door stands back from it as far as it reaches, until it has swung open, or its face
/// would come through the wood.
/// </summary>
public class DoorSpace : Behaviour
{
    /// <summary>Metres from the middle of the body to its foremost part, and from there to its shoulders.</summary>
    const float Reaches = .95f, Shoulder = .25f;

    /// <summary>Metres from the middle of the body to the shoulder of one who comes with that first.</summary>
    const float Rams = .66f;

    /// <summary>Metres a second in which it steps back and comes on.</summary>
    const float Back = 7, On = 3;

    const float Breast = 1;

    static readonly int doors = 1 << GameLayers.Doors | 1 << GameLayers.SwingingDoors;

    /// <summary>Metres by which it can stretch or crouch to look into something, and metres a second in which it does.</summary>
    const float Stretches = .35f, Rises = .8f, Settles = 3;

    /// <summary>All bones are below it.</summary>
    public Transform body;

    /// <summary>Seconds until it looks for a door again where there was none.</summary>
    const float Looks = .05f;

    float rises, looksAgain, free = Reaches;

    /// <summary>Has the whole body stand so much higher than it does; for one frame.</summary>
    public void Rise(float by) => rises = Math.Clamp(body.LocalPosition.Y + by, -Stretches, Stretches);

    protected override void OnFrame()
    {
        // its face is being shown, in a place that was chosen for it
        if (Get<Body>().IsKinematic || !Transform.IsSeenClosely()) return;

        float high = Maths.MoveTowards(body.LocalPosition.Y, rises, (rises == 0 ? Settles : Rises) * Time.FrameTime);
        rises = 0;

        float needs = Get<Animator>().CurrentState().Is("Ram") ? Rams : Reaches;
        if (Time.Now > looksAgain)
        {
            free = MathF.Min(Free(0), MathF.Min(Free(-Shoulder), Free(Shoulder)));
            if (free == Reaches) looksAgain = Time.Now + Looks;
        }
        float now = body.LocalPosition.Z;
        body.LocalPosition = new(0, high, Maths.MoveTowards(now, MathF.Min(free - needs, 0), (free - needs < now ? Back : On) * Time.FrameTime));
    }

    /// <summary>Metres ahead until a door is in the way.</summary>
    float Free(float aside)
    {
        var from = Transform.ToWorldPoint(new(aside, Breast, 0));
        return Physics.Line(from, from + Transform.Forward * Reaches, out var door, doors, triggers: false) ? door.Distance : Reaches;
    }
}
