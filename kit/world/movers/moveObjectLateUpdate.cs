namespace Qorvel;

/// <summary>Swings its object to and fro after everything else has moved.</summary>
public class moveObjectLateUpdate : swingingObject
{
    protected override void OnAfterFrame() => Swing();
}
