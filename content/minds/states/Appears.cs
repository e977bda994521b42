namespace HollowHunt;

/// <summary>Goes to where the player sees it, as the <see cref="Prompter"/> tells it, and waits there for a look.</summary>
public sealed class Appears : MindState
{
    /// <summary>Seconds for which it tries to get into his view.</summary>
    const float Tries = 26;

    /// <summary>Seconds for which it waits where he sees it.</summary>
    const float Waits = 5;

    /// <summary>Seconds in which it doesn't try again after it has waited in vain.</summary>
    const float GivesUp = 15;

    /// <summary>Metres from the place at which it has arrived.</summary>
    const float There = 1;

    float until, stoodSince, mayAgain;

    public Vector3 Place { get; private set; }
    /// <summary>When it was told.</summary>
    public float Since { get; private set; }
    public bool HasArrived => errand.HasArrived && Vector3.Distance(Here, Place) < There;

    public bool MayTry => Time.Now > mayAgain;

    public override bool IsPlay => true;
    public override bool IsDue => Time.Now < until;

    /// <summary>Or somewhere else, if it is on its way already.</summary>
    public void At(Vector3 place)
    {
        Place = Lurks.MayLurk(mind) && Lurks.WallNear(place, out var wall, out _) && mind.WouldBeSeen(wall) ? wall : place;
        Since = Time.Now;
        if (mind.Now == this) errand.GoTo(Place);
        else until = Time.Now + Tries;
    }

    public override void Forget() => until = 0;

    public override void Begin()
    {
        mind.TakeOver();
        errand.GoTo(Place);
    }

    public override void GoOn()
    {
        if (!HasArrived) stoodSince = Time.Now;
        if (Time.Now < stoodSince + Waits) return;

        mayAgain = Time.Now + GivesUp;
        Forget();
    }

    public override void End() => mind.LetGo();
}
