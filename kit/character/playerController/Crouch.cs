namespace Qorvel;

/// <summary>Crouching, by the player's wish or under something low, and the size of the capsule.</summary>
public partial class playerController
{
    public float capsuleHeightOnCrouch = 1;
    public bool setCustomCapsuleCenter;
    public Vector3 customCapsuleCenter;
    public Vector3 customCapsuleCenterOnCrouch;
    public float characterRadius;
    public bool canCrouchWhenUsingWeaponsOnThirdPerson = true;

    public bool useAutoCrouch;
    public int layerToCrouch;
    public float raycastDistanceToAutoCrouch;
    public Transform autoCrouchRayPosition;
    public Vector3 secondRaycastOffset;

    [RunTime] public bool crouching;
    [RunTime] public bool crouchInputPaused;
    /// <summary>Of the standing capsule.</summary>
    [RunTime] public float originalHeight, originalRadius;
    [RunTime] public float currentHeight;

    public void inputCrouch() { }
    public void crouch() { }
    public void setCrouchState(bool state)
    {
        if (state != crouching) crouch();
    }

    public bool isCrouching() => crouching;
    /// <summary>Crouches when there is no room to stand.</summary>
    public void checkIfActivateCrouchState() { }
    public bool playerCanGetUpFromCrouch() => true;
    public void updateAutoCrouchCheck() { }
    public void setCrouchInputPausedState(bool state) => crouchInputPaused = state;
    public bool isCanCrouchWhenUsingWeaponsOnThirdPerson() => canCrouchWhenUsingWeaponsOnThirdPerson;
    public bool checkWeaponsStateToCrouch() => true;
    public bool checkWeaponsState() => true;

    public void setCrouchComponentsState(bool state) { }
    public void scaleCapsule(bool state) { }
    public void setPlayerColliderCapsuleScale(float height) { }
    public void setPlayerColliderCapsuleCenter(Vector3 newValue) => capsule.Center = newValue;
    public void setPlayerCapsuleColliderDirection(int newValue) => capsule.Axis = (Axis)newValue;
    public void setPlayerCapsuleColliderRadius(float newValue) => capsule.Radius = newValue;
    public void setOriginalPlayerCapsuleColliderRadius() => capsule.Radius = originalRadius;
    public void setOriginalPlayerColliderCapsuleScale() => scaleCapsule(false);
    public void setOriginalPlayerColliderCapsuleScaleIfCrouchNotActive() { }
    public void setCharacterRadius(float newValue) => characterRadius = newValue;
    public float getCharacterRadius() => characterRadius;
    public float getCharacterHeight() => originalHeight;

    public void setPlaceToShootPositionOffset(float newValue) { }
    public void setPlaceToShootLocalPosition(Vector3 newValue) => healthManager.setPlaceToShootLocalPosition(newValue);

    void MeasureCapsule()
    {
        if (capsule == null) return;

        (originalHeight, originalRadius, currentHeight) = (capsule.Height, capsule.Radius, capsule.Height);
        capsule.Center = setCustomCapsuleCenter ? customCapsuleCenter : new(0, capsule.Height / 2, 0);
    }
}
