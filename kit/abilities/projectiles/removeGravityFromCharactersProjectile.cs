namespace Qorvel;

/// <summary>
/// Where it lands, whoever comes near is told that he has no weight any more. Its template names <see cref="checkObjectDetected"/> as its ability, and
/// binds what its area finds to <see cref="applyEffect"/>.
/// </summary>
public class removeGravityFromCharactersProjectile : projectileSystem
{
    public string remoteEventName = "Remove Gravity From Character";
    /// <summary>On an object of its own, which is there only as long as it works.</summary>
    public applyEffectOnArea mainAreaEffectOnArea;

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        projectileUsed = true;
        setKinematicState(true);
        ShowImpact();
        SetArea(true);
        disableBullet(currentProjectileInfo.impactDisableTimer);
    }

    public void applyEffect(SceneObject found) => found?.Get<playerComponentsManager>()?.mainRemoteEventSystem?.callRemoteEvent(remoteEventName);

    void SetArea(bool state)
    {
        if (mainAreaEffectOnArea == null) return;

        if (state) mainAreaEffectOnArea.SceneObject.Active = true;
        mainAreaEffectOnArea.setEffectActiveState(state);
        mainAreaEffectOnArea.SceneObject.Active = state;
    }

    public override void resetProjectile()
    {
        base.resetProjectile();
        SetArea(false);
    }
}
