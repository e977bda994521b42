/*
 * Picks one entry of `charactersAround` for each call, or null, by giving each a number and
 * keeping the smallest. While the player steers, the number is the angle between that direction
 * and the character; otherwise it is the distance, which a character failing IsInSight gets only
 * if `getClosestTargetWithoutConditionsActive` is set. The same pass drops dead and destroyed
 * entries, so asking for a target also changes the shared list.
 */
namespace Qorvel;

/// <summary>Whom to strike: the nearest of those that the player looks at or steers to.</summary>
public partial class matchPlayerToTargetSystem
{
    /// <summary>Simply the nearest.</summary>
    public bool getClosestTargetWithoutConditionsActive;
    /// <summary>Who moves strikes where he moves.</summary>
    public bool useMoveInputAsDirectionToClosestTarget;

    public bool useMaxDistanceToCameraCenter;
    /// <summary>In pixels.</summary>
    public float maxDistanceToCameraCenter;
    public bool checkMaxVerticalDistanceWithTarget;
    public float maxVerticalDistanceWithTarget;
    public bool checkIfObstaclesToTarget;
    public int layerToCheckTarget;

    /// <returns>null while there is nobody to go to.</returns>
    public Transform getCurrentTargetToMatchPosition()
    {
        if (!matchSystemEnabled || matchPositionPaused) return null;

        // Tried again on each call until somebody is in the list. clearAllCharactersAround doesn't
        // reset the flag.
        if (addMainPlayerOnListForAI && !playerCheckInitialized)
        {
            findPlayerOnScene();
            // the player may come later than whoever hunts him
            playerCheckInitialized = charactersAround.Count > 0;
        }

        // `default` is null here, not a zero vector, so distance decides. This is settled once
        // before the loop, since degrees and distances can't be compared with each other.
        var steered = getClosestTargetWithoutConditionsActive ? default : SteeredDirection();
        Transform best = null;
        float least = float.PositiveInfinity;
        // Backwards, so that RemoveAt doesn't shift entries still to be visited.
        for (int i = charactersAround.Count - 1; i >= 0; i--)
        {
            var character = charactersAround[i];
            if (character == null || applyDamage.checkIfDead(character.SceneObject))
            {
                charactersAround.RemoveAt(i);
                continue;
            }
            float value = steered is { } way ? MathF.Abs(Vector3.SignedAngle(way, Level(character.Position - playerTransform.Position), playerTransform.Up))
                : getClosestTargetWithoutConditionsActive || IsInSight(character) ? Vector3.Distance(character.Position, playerTransform.Position)
                : float.PositiveInfinity;
            // Who is out of sight carries infinity, which isn't less than infinity, so `best`
            // stays null if there is nobody else.
            if (value < least) (best, least) = (character, value);
        }
        return best;
    }

    /// <returns>null for who stands still.</returns>
    Vector3? SteeredDirection()
    {
        if (!useMoveInputAsDirectionToClosestTarget || mainPlayerInputManager == null || mainPlayerCamera == null) return null;

        var axis = mainPlayerInputManager.getPlayerRawMovementAxis();
        // A stick at rest gives no direction to normalize; null makes the caller go by distance.
        if (axis.LengthSquared() < 1e-10f) return null;

        var view = mainPlayerCamera.isCameraTypeFree() ? mainPlayerCamera.Transform : mainPlayerCamera.getLockedCameraTransform() ?? mainPlayerCamera.Transform;
        return (view.Forward * axis.Y + view.Right * axis.X).Normalized;
    }

    bool IsInSight(Transform character)
    {
        // Counts with a free camera only. Exactly at this limit is already too far, while a height
        // difference equal to its limit still passes.
        if (useMaxDistanceToCameraCenter && mainPlayerCamera is { } view && view.isCameraTypeFree() && (mainCamera ??= view.getMainCamera()) is { } eye
            && Vector3.Distance(eye.WorldToScreen(character.Position), new(view.getScreenCenter(), 0)) >= maxDistanceToCameraCenter) return false;

        float higher = MathF.Abs(character.Position.Y - playerTransform.Position.Y);
        if (checkMaxVerticalDistanceWithTarget && higher > maxVerticalDistanceWithTarget)
        {
            Log.If(showDebugPrint, $"vertical distance too long {higher}");
            return false;
        }
        if (!checkIfObstaclesToTarget) return true;

        // Runs from one `Up` above the player to one above the character, which keeps level ground
        // out of the ray. Whatever it meets on `layerToCheckTarget` is an obstacle, even the
        // character's own collider.
        Vector3 from = playerTransform.Position + playerTransform.Up, way = character.Position + character.Up - from;
        if (!Physics.Ray(from, way, out var between, way.Length(), layerToCheckTarget, triggers: false)) return true;

        Log.If(showDebugPrint, $"obstacle detected {between.Collider.Name}");
        return false;
    }

    Vector3 Level(Vector3 way) => way.OnPlane(playerTransform.Up).Normalized;
}
