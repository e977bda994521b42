namespace HollowHunt;

/// <summary>Keeps all of it, whenever he leaves and a moment after he has gained something.</summary>
public class KeptByDay : KeptLife
{
    /// <summary>Seconds, so that what comes together is kept together.</summary>
    const float Moment = 1;

    public playerComponentsManager who;
    public gameManager game;

    float due = float.PositiveInfinity;

    /// <summary>He has learnt something, was given something, or has done what he was asked for.</summary>
    public static void Gains() => Scenes.Find<KeptByDay>()?.KeepSoon();

    // a newcomer is in no slot yet, and whoever can't be kept has to know it at once
    protected override void OnStart()
    {
        if (game.ownSlot < 0 || game.isPartlyRead) due = Time.RealNow + Moment;
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= due) Keep();
    }

    public override bool Keep()
    {
        due = float.PositiveInfinity;
        // the dead go on from where they were kept last, and so does whoever has only just come
        if (who.mainPlayerController.isDead || game.unsavedSinceLoad && Time.SinceSceneLoaded < Moment) return true;

        return game.saveGameWhenReturningHomeMenu();
    }

    void KeepSoon()
    {
        // what he had before is given to him anew as the scene begins
        if (Time.SinceSceneLoaded > Moment) due = Time.RealNow + Moment;
    }
}
