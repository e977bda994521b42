namespace Qorvel;

/// <summary>Whom it hits changes sides, and follows the one who fired it. Its template names <see cref="checkObjectDetected"/> as its ability.</summary>
public class brainwashAIProjectile : projectileSystem
{
    public string factionToConfigure = "Friend Soldiers", newTag = "friend";
    public bool setNewName;
    public string newName = "";
    /// <summary>He bears it as a friend does.</summary>
    public bool AIIsFriend;
    public bool followPartnerOnTriggerEnabled = true, setPlayerAsPartner = true;
    public bool useRemoteEvents;

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        projectileUsed = true;
        setKinematicState(true);
        var info = currentProjectileInfo;
        ShowImpact();
        if (applyDamage.getCharacterOrVehicle(surface.SceneObject) is { } whole && !applyDamage.checkIfDead(whole))
            Qorvel_Utils.activateBrainWashOnCharacter(whole, factionToConfigure, newTag, setNewName, newName, AIIsFriend, followPartnerOnTriggerEnabled,
                setPlayerAsPartner, info.owner, useRemoteEvents, info.remoteEventNameList);
        disableBullet(info.impactDisableTimer);
    }
}
