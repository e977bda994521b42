namespace HollowHunt;

/// <summary>Too tall for a door, it has to kneel before it gets through.</summary>
public sealed class GetsDown : MindState
{
    /// <summary>Metres before a lintel at which it gets down.</summary>
    const float Before = .9f;

    /// <summary>Metres from the ground to where it looks for a lintel.</summary>
    const float Low = 1.2f;

    /// <summary>Seconds until it gets down again.</summary>
    const float Again = 3;

    const float Looks = .1f;

    float until, next;

    public override bool IsDue => Time.Now < until && !mind.IsInEarnest;
    public override float Pace => Pursuit.OnTheSpot;

    public override void Notice()
    {
        if (Temper.Kneels == 0 || Time.Now < next) return;

        next = Time.Now + Looks;
        if (legs.currentMovementDirection == default || IsLow(Here) || !IsLow(Here + mind.Transform.Forward * Before)) return;

        until = Time.Now + Temper.Kneels;
        next = until + Again;
    }

    bool IsLow(Vector3 feet) =>
        Physics.Ray(feet + new Vector3(0, Low, 0), Vector3.Up, mind.creature.Skeleton.Tip(Bone.Head).Y - Low, GameLayers.Ground, triggers: false);

    public override void Begin() => mind.Get<Animator>().CrossFade("Kneel", .35f, 0);
}
