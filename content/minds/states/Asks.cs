namespace HollowHunt;

/// <summary>Has heard a step, and asks. Who stands still for as long as it waits is forgotten; at the next step it comes.</summary>
public sealed class Asks : MindState
{
    /// <summary>Seconds for which it waits for a second step.</summary>
    const float Waits = 4;

    /// <summary>Seconds after it has asked in which he may still come to a stop.</summary>
    const float Doubts = .9f;

    /// <summary>Seconds for which it doesn't ask again after it has forgotten.</summary>
    const float Forgets = 6;

    /// <summary>Metres a second from which on somebody is heard.</summary>
    const float Steps = .6f;

    /// <summary>Seconds for which it knows where he was heard last.</summary>
    const float Remembers = 3;

    /// <summary>How many times as far she listens once she has asked.</summary>
    const float Harks = 2.5f;

    /// <summary>Metres within which silence is as good as a step.</summary>
    const float Beside = 5;

    float since, until, next, knowsUntil;

    public override bool IsDue => Time.Now < until && !mind.IsInEarnest;
    public override float Pace => Pursuit.OnTheSpot;
    public override bool IsStill => Time.Now > since + .5f;

    /// <summary>He has answered by a step.</summary>
    public bool IsAnswered => Time.Now < knowsUntil;

    public override void Notice()
    {
        if (Temper.Asks == 0) return;

        Hear();
        mind.IsBlind = !IsAnswered;
    }

    void Hear()
    {
        if (!mind.IsSentOut || mind.Prey is not { } prey) return;

        bool steps = mind.Distance < Temper.Asks * (IsDue || IsAnswered ? Harks : 1) && mind.See(prey.SceneObject).Speed > Steps;
        if (IsAnswered || IsDue)
        {
            if (!steps || !IsAnswered && Time.Now < since + Doubts) return;

            until = 0;
            knowsUntil = Time.Now + Remembers;
            if (senses.isOnSpotted()) mind.State<Comes>().Hear();
        }
        else if (Time.Now > next && (steps || !mind.HasLostTrack && IsBeside(prey)))
        {
            since = Time.Now;
            until = since + Waits;
            next = until + Forgets;
        }
    }

    bool IsBeside(playerController prey) => mind.Distance < Beside && prey.isCharacterVisibleToAI() && mind.IsClearTo(prey);

    public override void Forget() => until = 0;

    public override void Begin() => legs.removeTarget();

    public override void End()
    {
        // nobody has answered
        if (until > 0 && Time.Now >= until && !IsAnswered) mind.BelieveGone();
    }
}
