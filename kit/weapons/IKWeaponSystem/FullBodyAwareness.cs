namespace Qorvel;

/// <remarks>What is different while the camera rides in the head of its bearer.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>A box that keeps the weapon out of walls; none, while it has no size.</summary>
    public Vector3 extraColliderCenterOnFireWeaponOnFBA, extraColliderScaleOnFireWeaponOnFBA;

    [RunTime] public bool fullBodyAwarenessActive;

    public void setFullBodyAwarenessActiveState(bool state)
    {
        fullBodyAwarenessActive = state;
        if (weaponSystemManager != null) weaponSystemManager.setFullBodyAwarenessActiveState(state);
    }

    /// <summary>The poses that look different from within the head.</summary>
    enum FBAPose { Walk, WalkRecoil, Run, Aim, AimRecoil, Crouch, CrouchRecoil, JumpStart, JumpEnd, Obstacle }

    /// <summary>Where a pose lies in this view.</summary>
    (Vector3 Position, Quaternion Rotation) SeenFromHead(FBAPose pose, Vector3 position, Quaternion rotation) => (position, rotation);

    /// <summary>Moves it to where it is carried in the view that begins.</summary>
    public void updateWeaponWalkPositionToFullBodyAwarenessState(bool state) { }
    public void setNewFBAAimInfo(string infoName) { }
    public void setRegularFBAAimInfo() { }
}
