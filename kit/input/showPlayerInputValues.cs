namespace Qorvel;

/// <summary>Shows a character's movement axis, to look for faults.</summary>
public class showPlayerInputValues : Behaviour
{
    public Label inputText;
    public playerInputManager playerInput;

    protected override void OnFrame() =>
        inputText?.Text = playerInput?.getPlayerMovementAxis().ToString("0.00", System.Globalization.CultureInfo.InvariantCulture);
}
