/*
 * Lowers the first person camera to the ground once the body rests, and lifts it when GainControl
 * calls dropOrPickCamera(false). viewHolder, set by Sink and cleared by Rise, marks the view as
 * lowered. Both moves run as routines in the same slot, dropOrPickCameraMovement.
 */
namespace Qorvel;

/// <summary>In first person there is no body that could fall: the view itself sinks to the ground.</summary>
public partial class ragdollActivator
{
    const float HeightOfFallenView = .3f, MovesASecond = 3;

    Routine dropOrPickCameraMovement;
    Transform viewHolder;
    Vector3 viewPlace;

    void SinkInFirstPerson()
    {
        if (usedByAI || viewHolder is not null || !IsInFirstPerson || !IsResting) return;

        dropOrPickCamera(true);
    }

    public void dropOrPickCamera(bool state)
    {
        if (cameraManager?.getMainCamera()?.Transform is not { } view || state == viewHolder is not null) return;

        StartRoutine(ref dropOrPickCameraMovement, state ? Sink(view) : Rise(view));
    }

    IEnumerator<Wait> Sink(Transform view)
    {
        (viewHolder, viewPlace) = (view.Parent, view.LocalPosition);
        // With no ground below, the view stays, but viewHolder is set, so it isn't tried again in
        // each frame and Rise still works.
        if (!Physics.Ray(view.Position, Vector3.Down, out var ground, layers: layer, triggers: false)) yield break;

        // what carries him takes his view along
        view.SetParent(Transform);
        var (from, low) = (view.LocalPosition, Transform.ToLocalPoint(ground.Point + Transform.Up * HeightOfFallenView));
        for (float share = 0; share < 1; share += Time.FrameTime * MovesASecond)
        {
            view.LocalPosition = Vector3.Blend(from, low, share);
            yield return Wait.Frame;
        }
        // The last blend falls short of 1, so the end is set exactly.
        view.LocalPosition = low;
    }

    IEnumerator<Wait> Rise(Transform view)
    {
        view.SetParent(viewHolder);
        viewHolder = null;
        var (from, turn) = (view.LocalPosition, view.LocalRotation);
        for (float share = 0; share < 1; share += Time.FrameTime * MovesASecond)
        {
            view.SetLocalPose(Vector3.Blend(from, viewPlace, share), Quaternion.Slerp(turn, Quaternion.Identity, Math.Min(share, 1)));
            yield return Wait.Frame;
        }
        view.SetLocalPose(viewPlace, Quaternion.Identity);
        // After an animated death GainControl leaves the weapons to this call.
        checkDrawWeaponsWhenResurrect();
    }
}
