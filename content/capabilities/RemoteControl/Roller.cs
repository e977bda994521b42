/*
 * Makes the body that Give in RemoteControl sets as the default controller, for things without
 * keys of their own. The keys drive an overrideController, and a view follows along for the
 * player.
 */
namespace HollowHunt;

/// <summary>Carries whatever can't move by itself: it rolls, jumps and dashes.</summary>
static class Roller
{
    public static SceneObject Make()
    {
        Body body = new() { Smooth = true, Drag = 1.1f, AngularDrag = .4f, MaxAngularSpeed = 40 };
        overrideController rolls = new()
        {
            mainRigidbody = body, moveSpeedMultiplier = .19f, airControlAmount = 12, brakeForce = 5, canRun = true, runSpeed = 1.8f, canJump = true,
            jumpPower = 260, canImpulse = true, impulseForce = 420, impulseCoolDown = .8f, raycastDistance = .75f, layerMask = GameLayers.Ground,
            damageObjectsEnabled = true, damageObjectsMultiplier = 4, collisionForceLimit = 5,
        };
        // Running is switched on in each frame while its key is held and off when it is released.
        // The key for crouching brakes here, and standing up lets the brake go.
        var keys = Remote.Keys(
            jump: new() { rolls.inputJump }, run: new() { { rolls.inputRunState, true } }, walk: new() { { rolls.inputRunState, false } },
            crouch: new() { { rolls.inputSetBrakeState, true } }, stand: new() { { rolls.inputSetBrakeState, false } }, act: new() { rolls.inputImpulse });
        // Control starts and ends the rolling through these two, so both must reach the same
        // controller.
        keys.startOverrideFunction = new() { { rolls.changeControllerState, true } };
        keys.stopOverrideFunction = new() { { rolls.changeControllerState, false } };
        rolls.overrideInput = keys;

        var view = Remote.View(keys, .9f, 3.6f);
        rolls.overrideCameraTransform = rolls.overrideCameraParentTransform = view.Transform;
        return new("Roller") { body, rolls, keys, new RemoteKeys { deed = "Dash" }, view };
    }
}
