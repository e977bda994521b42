/*
 * Shows a mark on the surface that a character in the air is heading for. StartLandMark hides it
 * and frees it from its parent; after that updateLandMark casts the ray chosen by WayToLand, and
 * places, turns or hides the mark by what it hits.
 */
namespace Qorvel;

/// <summary>A mark where a character in the air will land.</summary>
public partial class playerController
{
    public bool useLandMark;
    public float maxLandDistance;
    public float minDistanceShowLandMark;
    public SceneObject landMark;
    public Transform landMark1;
    public Transform landMark2;
    public bool useGravityDirectionLandMark;
    public Transform forwardSurfaceRayPosition;
    public float maxDistanceToAdjust;

    public void updateLandMark()
    {
        if (landMark == null) return;

        bool shown = !playerOnGround && canMove && !flyModeActive && !swimModeActive && !externalControllBehaviorActive;
        if (shown)
        {
            var (from, direction, length) = WayToLand();
            // Too close counts as no hit: with a minimum of 2, ground 1.5 away hides the mark.
            shown = Physics.Ray(from, direction, out var ground, length, layer) && ground.Distance >= minDistanceShowLandMark;
            // Lifted .08 off the surface so that the two don't overlap. The cross product gives a
            // forward direction lying in the surface, so the mark tilts with it.
            if (shown)
                landMark.Transform.SetPose(ground.Point + ground.Normal * .08f,
                    Quaternion.Look(Vector3.Cross(landMark.Transform.Right, ground.Normal), ground.Normal));
        }
        landMark.Active = shown;
        if (!shown) return;

        landMark1?.Turn(new(0, 100 * currentUpdateDeltaTime, 0));
        landMark2?.Turn(new(0, -100 * currentUpdateDeltaTime, 0));
    }

    public void setUseLandMarkState(bool state)
    {
        useLandMark = state;
        // Switching on shows nothing yet; that is left to updateLandMark.
        if (!state) HideLandMark();
    }

    /// <summary>Falling leads down, and what flies without gravity or towards another ground goes ahead.</summary>
    (Vector3 From, Vector3 Direction, float Length) WayToLand()
    {
        if (zeroGravityModeOn && useGravityDirectionLandMark)
        {
            var ahead = firstPersonActive ? mainCameraTransform : forwardSurfaceRayPosition;
            return (ahead.Position, ahead.Forward, maxDistanceToAdjust);
        }
        // Comparing with true makes a missing gravityManager count as not searching.
        return gravityManager?.isPlayerSearchingGravitySurface() == true
            ? (mainCameraTransform.Position, mainCameraTransform.Forward, maxLandDistance)
            : (playerTransform.Position, -playerTransformUp, maxLandDistance);
    }

    void StartLandMark()
    {
        if (landMark == null) return;

        landMark.Active = false;
        // Without a parent the mark stays on the ground instead of moving along with the
        // character.
        landMark.Transform.SetParent(null);
    }

    void HideLandMark()
    {
        landMark?.Active = false;
    }
}
