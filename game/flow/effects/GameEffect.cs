/// <summary>Something on a screen that is first made ready, and played later.</summary>
public abstract class GameEffect : Behaviour
{
    public abstract void Prepare();
    public abstract void DoEffect();

    public void Test()
    {
        Prepare();
        DoEffect();
    }
}
