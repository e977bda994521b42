namespace Qorvel;

/// <summary>Leads a creature that is steered like a mount: by its axes, not by a direction in the world.</summary>
public class animalAINavmesh : AINavMesh
{
    public inputActionManager mainInputActionManager;

    [RunTime] public Vector2 moveInput;

    public override void updateAIControllerInputValues()
    {
        moveInput = new(AIMoveInput.moveInput.X, AIMoveInput.moveInput.Z);
        mainInputActionManager?.overrideInputValues(moveInput, -1, 1, true);
        playerControllerManager?.Move(AIMoveInput);
        onGround = playerControllerManager is { playerOnGround: true };
    }

    public override void updateAICameraInputValues() { }

    public void disableOverrideInputValues() => mainInputActionManager?.overrideInputValues(Vector2.Zero, -1, 1, false);
}
