namespace Qorvel;

/// <summary>What is seen of it, in the hand and on its owner's body.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    public SceneObject weaponMesh;
    /// <summary>Seen on the body in place of the weapon's own mesh.</summary>
    public bool useCustomWeaponMeshToInstantiate;
    public SceneObject customWeaponMeshToInstantiate;

    /// <summary>Its local pose is that of the mesh on the body.</summary>
    public Transform referencePositionToKeepObjectMesh;
    /// <summary>Another place on the body.</summary>
    public bool useCustomReferencePositionToKeepObjectMesh;
    public Transform customReferencePositionToKeepObjectMesh;
    public Vector3 customReferenceToKeepObjectMeshPosition, customReferenceToKeepObjectMeshEuler;

    public void enableOrDisableWeaponMeshActiveState(bool state)
    {
        weaponMesh?.Active = state;
    }

    public void setUseCustomReferencePositionToKeepObjectMesh(bool state, Transform newReference)
    {
        (useCustomReferencePositionToKeepObjectMesh, customReferencePositionToKeepObjectMesh) = (state, newReference);
        if (newReference != null)
            (customReferenceToKeepObjectMeshPosition, customReferenceToKeepObjectMeshEuler) = (newReference.LocalPosition, newReference.LocalAngles);
    }

    public void setUseCustomReferencePositionToKeepObjectMesh(bool state, Vector3 newPosition, Vector3 newEuler)
    {
        useCustomReferencePositionToKeepObjectMesh = state;
        customReferenceToKeepObjectMeshPosition = newPosition;
        customReferenceToKeepObjectMeshEuler = newEuler;
    }

    public Vector3 getCustomReferenceToKeepObjectMeshPosition() => customReferenceToKeepObjectMeshPosition;
    public Vector3 getCustomReferenceToKeepObjectMeshEuler() => customReferenceToKeepObjectMeshEuler;

    public void setReferencePositionToKeepObjectMeshPositionFromEditor(Vector3 newPosition, Quaternion newRotation) =>
        referencePositionToKeepObjectMesh?.SetLocalPose(newPosition, newRotation);
}
