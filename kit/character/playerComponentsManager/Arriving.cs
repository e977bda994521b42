namespace Qorvel;

public partial class playerComponentsManager
{
    /// <summary>Takes him somewhere else at once: whatever he flies with or holds on to, he arrives on his feet, and looks that way.</summary>
    public void Arrive(Vector3 place, Quaternion turn)
    {
        mainPlayerStatesManager?.checkPlayerStates();
        mainGravitySystem?.stopGravityPower();
        mainPlayerCamera?.setCurrentCameraUpRotationValue(0);
        Transform.SetPose(place, turn);
        if (Get<Body>() is { IsKinematic: false } body) (body.Velocity, body.AngularVelocity) = (default, default);
        mainPlayerController?.playerCameraGameObject?.Transform.Rotation = turn;
    }
}
