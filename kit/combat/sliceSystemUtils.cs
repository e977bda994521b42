namespace Qorvel;

/// <summary>What comes of a cut: whoever can be cut dies of it, and the dead show where. Nothing falls into pieces.</summary>
public static class sliceSystemUtils
{
    /// <returns>False for what stays whole; whoever cuts should hurt it in another way.</returns>
    public static bool processObjectToSlice(SceneObject objectToCheck, in Cut cut)
    {
        if (objectToCheck == null || objectToCheck.Get<surfaceToSlice>() is not { cutSurfaceEnabled: true, objectIsCharacter: true } surface
            || !surface.sliceCanBeActivated(cut.Rest)) return false;

        return IsAlive(applyDamage.getCharacterOrVehicle(objectToCheck)) ? processCharacter(objectToCheck, cut) : Show(surface, cut);
    }

    /// <summary>Drops somebody dead, cut where the blade came closest to him.</summary>
    /// <returns>False for who can't die.</returns>
    public static bool processCharacter(SceneObject currentCharacter, in Cut cut)
    {
        if (applyDamage.getCharacterOrVehicle(currentCharacter) is not { } whole || !IsAlive(whole)) return false;

        // the blade only has its middle there; he bleeds where it came closest to him
        var part = SurfaceNear(whole, cut.Position);
        if (part == null) part = currentCharacter.Get<surfaceToSlice>();
        var place = part?.Transform.Position ?? cut.Position;
        // limp before he dies: the blade doesn't throw him
        applyDamage.pushCharacterWithoutForce(whole);
        applyDamage.Hurt(whole, Damage.Deadly(-cut.Forward, place, cut.Owner, cut.Blade));
        if (IsAlive(whole)) return false;

        if (part != null) Show(part, cut);
        return true;
    }

    static bool IsAlive(SceneObject character) => character != null && !applyDamage.checkIfDead(character);

    static surfaceToSlice SurfaceNear(SceneObject character, Vector3 place)
    {
        var limbs = character.Get<ragdollActivator>()?.getBodyColliderList() ?? [];
        return limbs.Where(limb => limb != null && limb.Get<surfaceToSlice>() is { cutSurfaceEnabled: true })
            .MinBy(limb => Vector3.DistanceSquared(limb.Transform.Position, place))?.Get<surfaceToSlice>();
    }

    static bool Show(surfaceToSlice surface, in Cut cut)
    {
        var place = surface.Get<Collider>()?.ClosestPointOfBounds(cut.Position) ?? cut.Position;
        if (surface.mainSimpleSliceSystem is { } body && body != null && !body.activateSlice(place, cut.Normal)) return false;

        surface.CountCut();
        surface.checkEventOnCut();
        if (!cut.KeepsTime) surface.checkTimeBulletOnCut();
        return true;
    }
}

/// <summary>Where something cuts, and on whose behalf.</summary>
/// <param name="Forward">The way that the blade points.</param>
/// <param name="Normal">Of the plane that it cuts along.</param>
/// <param name="Rest">Seconds before the same surface can be cut again.</param>
/// <param name="KeepsTime">The cut doesn't slow the game down.</param>
public readonly record struct Cut(SceneObject Blade, SceneObject Owner, Vector3 Position, Vector3 Forward, Vector3 Normal, float Rest, bool KeepsTime = false);
