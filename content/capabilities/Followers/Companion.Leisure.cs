namespace HollowHunt;

/// <summary>What he does with his hands when he is spoken to, and with his time when he waits.</summary>
partial class Companion
{
    /// <summary>Seconds on his feet before he sits down.</summary>
    const float Tires = 7;

    /// <summary>Teaches somebody to sit on the ground.</summary>
    static void Rest(SceneObject who)
    {
        var sits = Actions.Add(who, Clips.SitAtEase.Name, 1);
        (sits.resumePlayerAfterAction, sits.stayInState) = (false, true);
    }

    bool Sits => body.mainPlayerActionSystem is { } actions && actions.currentCustomActionName == Clips.SitAtEase.Name && actions.isActionActive();

    void SitDownInTime()
    {
        if (Time.Now > toldAt + Tires && !body.actionActive && !IsArmed && !IsHound) body.mainPlayerActionSystem.activateCustomAction(Clips.SitAtEase.Name);
    }

    void GetUp()
    {
        toldAt = Time.Now;
        if (Sits) body.mainPlayerActionSystem.stopAllActions();
    }

    /// <summary>Unless his hands have something better to do.</summary>
    void Gesture(Clip clip)
    {
        if (mind.onSpotted || IsArmed || IsHound || body.driving || Get<Animator>() is not { } animator) return;

        animator.CrossFade(clip.Name, .25f, animator.LayerIndex("Meanwhile"));
    }
}
