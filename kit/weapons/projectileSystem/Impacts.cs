using Qorvel.Audio;

namespace Qorvel;

/// <remarks>What a hit does besides the damage.</remarks>
public partial class projectileSystem
{
    public bool disableProjectileMeshOnImpact = true;

    public bool useEventOnImpact;
    public EventList eventOnImpact = new();
    public bool sendObjectDetectedOnImpactEvent;
    public EventList<SceneObject> objectDetectedOnImpactEvent = new();
    /// <summary>Only hits on these layers call the events.</summary>
    public bool useLayerMaskImpact;
    public int layerMaskImpact;
    public bool useEventOnExplosion;
    public EventList evenOnExplosion = new();
    public bool useEventOnAdhereToSurface;
    public EventList<SceneObject> eventOnAdhereToSurface = new();
    public bool useEventOnProjectileFiredExternally;
    public EventList eventOnProjectileFiredExternally = new();

    public void createImpactSound(AudioElement impactAudioElement) { }
    public void checkExplodeProjectile() { }
    public void attachProjectileToSurface() { }

    /// <summary>Flies back, and belongs to somebody else from now on.</summary>
    /// <param name="ignoreProjectileOwner">To the point, even if it could fly to who fired it.</param>
    public void returnBullet(Vector3 direction, SceneObject newOwner, bool ignoreProjectileOwner) { }

    public void checkEventOnProjectileFiredExternally()
    {
        if (useEventOnProjectileFiredExternally) eventOnProjectileFiredExternally.Call();
    }

    public void checkRemoteEventOnProjectile(string remoteEventName) => SceneObject.Get<remoteEventSystem>()?.callRemoteEvent(remoteEventName);

    public void checkRemoteEventsOnProjectile(List<string> remoteEventNames)
    {
        foreach (string name in remoteEventNames) checkRemoteEventOnProjectile(name);
    }
}
