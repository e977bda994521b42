/*
 * Lets a player look and shoot through an existing sentry gun. Give adds keys and a view to it,
 * Begin and End switch the turret's override on and off, and OnFrame hands the trigger to the
 * turret.
 */
namespace HollowHunt;

/// <summary>Whoever has a sentry gun on his side can look along its barrel from afar, and fire it himself.</summary>
public class RemoteSentry : Behaviour
{
    public overrideInputManager keys;
    public objectToOverrideSystem taken = new();

    AITurret turret;
    SentryMood mood;
    /// <summary>
    /// Fire sets it while the key is held, and OnFrame passes it on and clears it. Letting go
    /// therefore ends the shooting without a call of its own.
    /// </summary>
    bool fires;

    public static SceneObject Give(SceneObject gun)
    {
        RemoteSentry remote = new();
        remote.keys = Remote.Keys(null, null, null, held: new() { remote.Fire });
        (remote.keys.usePreOverrideFunctions, remote.keys.preStartOverrideFunction) = (true, new() { remote.LookAhead });
        (remote.keys.startOverrideFunction, remote.keys.stopOverrideFunction) = (new() { remote.Begin }, new() { remote.End });
        foreach (Component part in (Component[])[remote, remote.keys, new RemoteKeys { deed = "Fire" }]) gun.Add(part);
        gun.Add(Remote.View(remote.keys, 1.5f, 1.1f));
        // What can be taken sits on the handle, but points to the whole gun, where the keys are.
        gun.Transform.Find(SentryGun.Handle).SceneObject.Add(remote.taken);
        remote.taken.objectToOverride = gun;
        return gun;
    }

    protected override void OnStart() => (turret, mood) = (Get<AITurret>(), Get<SentryMood>());

    protected override void OnFrame()
    {
        // Renewed before the check below, so it follows the gun's mood and death even while nobody
        // controls it.
        taken.canBeOverriden = mood.IsFriend && !turret.dead;
        if (!keys.inputEnabled) return;

        // the key is asked for in every frame while it is held
        turret.inputSetShootState(fires);
        fires = false;
    }

    void LookAhead() => keys.overrideCameraControllerManager.resetRotation(turret.head.Rotation);

    void Begin()
    {
        turret.setNewCurrentCameraTransformDirection(keys.overrideCameraControllerManager.cameraTransform);
        turret.startOverride();
        turret.enableOrDisableWeapons(true);
    }

    void End() => turret.stopOverride();

    void Fire() => fires = true;
}
