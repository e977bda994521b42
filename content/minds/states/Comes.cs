namespace HollowHunt;

/// <summary>Runs at whom it sees, and knows for a while where he went.</summary>
public sealed class Comes : MindState
{
    /// <summary>Seconds for which it can tell where somebody went who has just turned a corner.</summary>
    const float Guesses = 1;

    /// <summary>Metres to which it can smell whom it hunts.</summary>
    const float Scent = 2.5f;

    /// <summary>The share of its pace at which it comes to whoever has nowhere to run.</summary>
    const float Unhurried = .5f;

    /// <summary>Metres from him within which it doesn't hurry any more.</summary>
    const float Close = 5.5f;

    /// <summary>Metres a second below which somebody stands.</summary>
    const float Stands = .5f;

    /// <summary>Metres within which it reaches whoever stands in a corner into which it doesn't fit.</summary>
    const float Reaches = 1;

    /// <summary>Seconds until it has reached into that corner.</summary>
    const float Stretches = .6f;

    float lastContact, stoodBefore;
    bool knew;

    public Vector3 LastSeen { get; private set; }

    public override bool IsDue => senses.isOnSpotted();
    public override float Pace => !mind.IsSentOut ? 1 : IsAwaited ? Unhurried : mind.FastestPace;

    /// <summary>He only stands there and looks at it.</summary>
    bool IsAwaited => mind.Distance < Close && mind.IsSeen && mind.Player.Get<Body>().Velocity.Length() < Stands;

    public override void Begin() => mind.Forget();

    public override void GoOn()
    {
        bool stands = mind.Mercy.Kills && mind.Distance < Reaches && mind.Get<Body>().Velocity.Length() < Stands;
        stoodBefore = stands ? stoodBefore + Time.FrameTime : 0;
        if (stoodBefore < Stretches || mind.Prey is not { } prey || Physics.Ignores(mind.Get<playerController>().capsule, prey.capsule)
            || !mind.IsClearTo(prey)) return;

        stoodBefore = 0;
        mind.Mercy.Take(prey, Taken.Touched);
    }

    /// <summary>It has noticed him by something else than its eyes.</summary>
    public void Hear() => lastContact = Time.Now;

    public override void Notice()
    {
        bool knows = senses.isOnSpotted(), finds = knows && !knew;
        knew = knows;
        if (!knows) return;

        bool sees = Time.Now <= senses.lastTimeEnemyVisible && mind.Notices(senses.getCurrentTargetToAttack());
        if (finds || sees || senses.getDistanceToTarget() < Scent) lastContact = Time.Now;
        if (Time.Now <= lastContact + Guesses) LastSeen = senses.getCurrentEnemyPosition();
        else if (Time.Now > lastContact + Temper.Patience) senses.resetAITargets();
    }
}
