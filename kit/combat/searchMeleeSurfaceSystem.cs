/*
 * Finds what lies under the player or hidden around him, and reports it to the melee attack system
 * as a surface name, a point and a normal. checkSurfaceType runs one of two searches: a ray
 * straight down with a single report, or a walk over the hidden surfaces nearby with a report for
 * each one reached. Both leave their find in lastSurfaceDetected, attackPosition and attackNormal,
 * which checkSurface reads. Material zones are extracted afterwards, whatever the search found.
 */
namespace Qorvel;

/// <summary>What a blow into the ground meets: the ground itself, what is hidden around, and deposits of materials.</summary>
public class searchMeleeSurfaceSystem : Behaviour
{
    public bool searchSurfaceEnabled = true;
    public int layerToCheck;
    public float raycastDistance = 2;
    public Transform playerTransform;
    /// <summary>For whatever has no name of its own.</summary>
    public string surfaceInfoOnMeleeAttackNameForSwingOnAir = "Swing On Air";
    public float maxDistanceToHiddenSurfaces = 3;

    public bool checkForMaterialsZoneToExtract;
    public float maxDetectionDistanceToExtract = 10;
    public bool useMaxMaterialZonesToExtractAtSameTime;
    public int maxMaterialZonesToExtractAtSameTime;

    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public bool showDebugPrint;

    [RunTime] public SceneObject lastSurfaceDetected;
    [RunTime] public Vector3 attackPosition, attackNormal;
    [RunTime] public List<materialsZoneSystem> materialsZoneSystemLocatedList = [];

    public void checkSurfaceDown() => checkSurfaceType(true);
    public void checkHiddenSurfacesDown() => checkSurfaceType(false);

    public void checkSurfaceType(bool useRaycast)
    {
        if (playerTransform == null) return;

        // A search that meets nothing must not report the find of the one before.
        Forget();
        if (useRaycast)
        {
            LookDown();
            // Called even when the ray met nothing; the blow then counts as a swing on air.
            checkSurface();
        }
        else LookAround();
        if (checkForMaterialsZoneToExtract) Extract();
    }

    void Forget()
    {
        lastSurfaceDetected = null;
        attackPosition = attackNormal = default;
    }

    void LookDown()
    {
        var down = -playerTransform.Up;
        // Starts one unit above the position, so that ground level with it is still met; with a
        // distance of 2 the ray ends one unit below.
        if (!Physics.Ray(playerTransform.Position - down, down, out var hit, raycastDistance, layerToCheck, triggers: false)) return;
        // on through his own body
        if (hit.SceneObject == playerTransform.SceneObject && !Physics.Ray(hit.Point, down, out hit, raycastDistance, layerToCheck, triggers: false)) return;

        Take(hit.SceneObject, hit);
    }

    void LookAround()
    {
        var from = playerTransform.Position + playerTransform.Up;
        foreach (var hidden in Scenes.FindAll<hiddenMeleeSurface>())
        {
            if (!hidden.isSurfaceEnabled() || Vector3.Distance(hidden.Transform.Position, playerTransform.Position) >= maxDistanceToHiddenSurfaces) continue;

            Forget();
            lastSurfaceDetected = hidden.SceneObject;
            // Only the point and the normal come from the ray; the surface stays the hidden one,
            // whatever the ray met on its way. Where it meets nothing, no report is made for this
            // one.
            if (!Physics.Ray(from, hidden.Transform.Position - from, out var hit, raycastDistance, layerToCheck)) continue;

            Take(hidden.SceneObject, hit);
            checkSurface();
        }
    }

    void Take(SceneObject surface, Hit hit)
    {
        lastSurfaceDetected = surface;
        (attackPosition, attackNormal) = (hit.Point, hit.Normal);
    }

    void Extract()
    {
        var near = Scenes.FindAll<materialsZoneSystem>()
            .Where(zone => zone.materialsZoneEnabled && Vector3.Distance(zone.Transform.Position, playerTransform.Position) < maxDetectionDistanceToExtract);
        // Takes the first ones found, not the nearest, and a maximum of 0 takes none.
        materialsZoneSystemLocatedList = [.. useMaxMaterialZonesToExtractAtSameTime ? near.Take(maxMaterialZonesToExtractAtSameTime) : near];
        foreach (var zone in materialsZoneSystemLocatedList)
        {
            if (!zone.canBeExtractedByExternalElementsEnabled || zone.materialsZoneEmpty) continue;

            zone.checkMaterialZoneToExtractExternally();
            zone.setMaterialsZoneFullState(false);
        }
    }

    /// <summary>Has the weapon in the hand sound and look like what was found.</summary>
    public void checkSurface()
    {
        // Without an active melee attack system there is nobody to report to, and the events of
        // the surface aren't called either.
        if (!searchSurfaceEnabled || mainGrabbedObjectMeleeAttackSystem is not { grabbedObjectMeleeAttackActive: true } attacks) return;

        var (name, located) = (surfaceInfoOnMeleeAttackNameForSwingOnAir, true);
        if (lastSurfaceDetected is { } surface)
        {
            Log.If(showDebugPrint, $"checking surface {surface.Name}");
            if (surface.Get<meleeAttackSurfaceInfo>() is { } own)
            {
                // A disabled surface is still reported, but as not located and under the name for
                // air.
                located = own.isSurfaceEnabled();
                if (located)
                {
                    name = own.getSurfaceName();
                    CallRemoteEvents(own, surface, attacks.currentMeleeWeapon);
                    own.checkEventOnSurfaceDetected();
                }
            }
            else
            {
                // A surface without info of its own stands for the character or vehicle it belongs
                // to. If it belongs to none, nothing is reported; if the owner has no info either,
                // the name for air is kept.
                if (applyDamage.getCharacterOrVehicle(surface) is not { } owner) return;

                if (owner.Get<meleeAttackSurfaceInfo>() is { } its)
                {
                    if (!its.isSurfaceEnabled()) return;

                    name = its.getSurfaceName();
                    its.checkEventOnSurfaceDetected();
                }
            }
        }
        else Log.If(showDebugPrint, "SURFACE NOT FOUND BY TRIGGER!!!!!!!!!!");
        // Without a surface this reports the name for air at the zero point, still as located.
        attacks.checkSurfaceFoundOnAttackToProcess(name, located, attackPosition, attackNormal, false, false);
    }

    void CallRemoteEvents(meleeAttackSurfaceInfo info, SceneObject surface, grabPhysicalObjectMeleeAttackSystem weapon)
    {
        if (weapon == null) return;

        // Events on the weapon need the consent of the surface info alone. Those on the surface,
        // further down, need the weapon's consent too, and names that the weapon doesn't include
        // are passed over.
        if (info.useRemoteEventOnWeapon && weapon.Get<remoteEventSystem>() is { } onWeapon)
        {
            Log.If(showDebugPrint, "remote event on weapon detected");
            foreach (string remoteEvent in info.remoteEventOnWeaponNameList) onWeapon.callRemoteEvent(remoteEvent);
        }
        if (!weapon.useRemoteEventOnSurfacesDetected || !info.useRemoteEvent || surface.Get<remoteEventSystem>() is not { } onSurface) return;

        Log.If(showDebugPrint, "remote event on object detected");
        foreach (string remoteEvent in info.remoteEventNameList)
            if (weapon.isRemoteEventIncluded(remoteEvent)) onSurface.callRemoteEvent(remoteEvent);
    }
}
