namespace HollowHunt;

/// <summary>What its place can't do without: it is where it was at first, once it has been lost for a while.</summary>
public abstract class NeverLost : Behaviour
{
    /// <summary>Seconds between two looks.</summary>
    const float Looks = .5f;

    float looked, missed;

    protected OldPlace Home { get; private set; }

    // a loaded game moves it before it starts
    protected override void OnCreate() => Home = OldPlace.Of(SceneObject);

    protected override void OnFrame()
    {
        if (Time.Now < looked + Looks) return;

        looked = Time.Now;
        missed = !Home.IsTaken && IsLost ? missed + Looks : 0;
        if (missed < Patience || !IsWayFree) return;

        missed = 0;
        Home.PutBack();
    }

    /// <summary>Seconds: longer than any throw.</summary>
    protected virtual float Patience => 4;

    /// <summary>Nobody can use it where it is.</summary>
    protected abstract bool IsLost { get; }

    protected virtual bool IsWayFree => true;
}
