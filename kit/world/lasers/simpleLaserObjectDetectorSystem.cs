namespace Qorvel;

/// <summary>A beam that ends at whatever stands before it.</summary>
public class simpleLaserObjectDetectorSystem : laser
{
    public int obstacleLayermask;
    /// <summary>Where it comes from, and which way it goes.</summary>
    public Transform laserTransform;

    // whoever carries it has moved by then
    protected override void OnAfterFrame()
    {
        var from = laserTransform == null ? Transform : laserTransform;
        bool meets = Physics.Ray(from.Position, from.Forward, out var hit, layers: obstacleLayermask, triggers: false);
        laserDistance = meets ? hit.Distance : laserDevice.Farthest;
        var end = from.Position + from.Forward * laserDistance;
        if (meets) Transform.LookAt(end);
        if (lRenderer != null)
        {
            lRenderer.PointCount = 2;
            (lRenderer.Points[0], lRenderer.Points[1]) = (Transform.Position, end);
        }
        animateLaser();
    }
}
