namespace Qorvel;

/// <summary>Makes a thing in the world one that can be owned: what it is, and how it is used.</summary>
public class inventoryObject : Behaviour
{
    /// <summary>Taken from the master list when empty.</summary>
    public inventoryInfo inventoryObjectInfo;
    /// <summary>What the object does when it is used, combined or equipped; without one it only lies there.</summary>
    public objectOnInventory mainObjectOnInventory;

    // how the menu shows it
    public bool useZoomRange = true;
    public float maxZoom = 30, minZoom = 100, initialZoom = 46;
    public Vector3 meshPositionOffset, meshRotationOffset;

    protected override void OnStart() => inventoryObjectInfo?.InitializeAudioElements();

    public void useObjectOnNewBehavior(SceneObject currentPlayer, int amountToUse) => Own?.activateUseObjectActionOnInventory(currentPlayer, amountToUse);
    public void useObjectOnNewBehaviorWithExternalCharacter(SceneObject currentPlayer, SceneObject externalCharacter, int amountToUse) =>
        Own?.activateUseObjectActionOnInventoryWithExternalCharacter(currentPlayer, externalCharacter, amountToUse);
    public void combineObjectsOnNewBehavior(SceneObject currentPlayer, inventoryInfo inventoryInfoToUse) =>
        Own?.activateCombineObjectActionOnInventory(currentPlayer, inventoryInfoToUse);
    public void carryPhysicalObjectFromInventory(SceneObject currentPlayer) => Own?.carryPhysicalObjectFromInventory(currentPlayer);
    public void eventOnPickObjectNewBehaviour(SceneObject currentPlayer) => Own?.eventOnPickObject(currentPlayer);
    public void eventOnDropObjectNewBehaviour(SceneObject currentPlayer) => Own?.eventOnDropObject(currentPlayer);
    public bool setObjectEquippedStateOnInventoryOnNewBehavior(SceneObject currentPlayer, bool state) =>
        Own?.setObjectEquippedStateOnInventory(currentPlayer, state) ?? false;

    objectOnInventory Own => mainObjectOnInventory == null ? null : mainObjectOnInventory;
}
