namespace Qorvel;

/// <summary>Sticks where it lands and waits for somebody to touch its beam. Its template names <see cref="checkObjectDetected"/> as its ability.</summary>
public class laserMine : projectileSystem
{
    /// <summary>Goes so many seconds after it has landed, whoever comes by.</summary>
    public bool disableByTime;
    public float timeToDisable;

    public bool infiniteEnergy;
    public int numberOfContactsToDisable;

    int currentNumberOfContacts;

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        createImpactSound(currentProjectileInfo.impactAudioElement);
        projectileUsed = true;
        setKinematicState(true);
        if (currentProjectileInfo.adhereToSurface) attachProjectileToSurface(surface.SceneObject);
        if (disableByTime) GoIn(timeToDisable);
        else projectilePaused = true;
    }

    /// <summary>To be called by its laser.</summary>
    public void increaseNumberOfContacts()
    {
        if (infiniteEnergy || ++currentNumberOfContacts != numberOfContactsToDisable) return;

        GoIn(0);
        projectilePaused = false;
    }

    // a mine is seen as long as it is there, and never stays when it is used up
    void GoIn(float seconds)
    {
        currentProjectileInfo.useDisableTimer = true;
        disableBullet(seconds);
        bulletMesh?.Active = true;
    }

    public override void resetProjectile()
    {
        base.resetProjectile();
        currentNumberOfContacts = 0;
    }
}
