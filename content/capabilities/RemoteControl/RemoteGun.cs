/*
 * Makes a gun on a post that a player can aim and fire from afar. While its keys are enabled,
 * OnFrame points the barrel at what the camera looks at, and the held key calls Fire.
 */
namespace HollowHunt;

/// <summary>A gun on a post that fires at whatever its far-off gunner looks at.</summary>
public class RemoteGun : Behaviour
{
    const float Farthest = 150, Near = 2.5f;

    public overrideInputManager keys;
    public MountedGun gun;

    Transform Eyes => keys.overrideCameraControllerManager.cameraTransform;

    public static SceneObject Make(Firearm kind)
    {
        RemoteGun remote = new() { gun = new() };
        // Null leaves a key out of the list, so it neither jumps nor runs.
        remote.keys = Remote.Keys(null, null, null, held: new() { remote.Fire });
        // whoever comes looks along the barrel first
        (remote.keys.usePreOverrideFunctions, remote.keys.preStartOverrideFunction) = (true, new() { remote.LookAhead });
        return new("Gun on a post")
        {
            remote, remote.keys, new RemoteKeys { deed = "Fire" }, new objectToOverrideSystem(), new BoxCollider { Size = new(.3f, .5f, .9f) },
            new SceneObject("Gun") { kind.Mount(), remote.gun }, Remote.View(remote.keys, .32f, 1),
        };
    }

    protected override void OnFrame()
    {
        if (!keys.inputEnabled) return;

        // The camera sits 1 m behind its pivot, so the ray begins about 1.5 m in front of that,
        // past the gun itself.
        var from = Eyes.Position + Eyes.Forward * Near;
        gun.PointAt(Physics.Ray(from, Eyes.Forward, out var hit, Farthest, Firearm.Targets, triggers: false) ? hit.Point : from + Eyes.Forward * Farthest);
    }

    void LookAhead() => keys.overrideCameraControllerManager.resetRotation(Transform.Rotation);

    void Fire() => gun.Fire(Eyes, Get<Collider>());
}
