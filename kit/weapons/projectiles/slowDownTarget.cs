/*
 * On an accepted hit it marks the projectile as used, looks for a slowObject on whatever was
 * struck, lets that do the slowing, and puts the projectile away after its impact delay.
 */
namespace Qorvel;

/// <summary>Slows down whoever it hits. Its template names <see cref="checkObjectDetected"/> as its ability.</summary>
public class slowDownTarget : projectileSystem
{
    public string characterStateAffectedName = "Character Freeze Velocity";
    /// <summary>Seconds.</summary>
    public float slowDownDuration = 6;
    /// <summary>The share of his own pace.</summary>
    public float slowValue = .2f;
    public bool useSlowObjectColor = true;
    public Color slowObjectsColor = new(0, 0, 1);

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        createImpactSound(currentProjectileInfo.impactAudioElement);
        setProjectileUsedState(true);
        var met = applyDamage.getCharacterOrVehicle(surface.SceneObject) ?? surface.SceneObject;
        // A slowObject on the target itself comes first; failing that, the character's state of
        // that name serves, if it is a slowObject. With neither nobody is slowed, but the
        // projectile is used up all the same.
        var slowed = met.Get<slowObject>() ?? met.Get<playerComponentsManager>()?.mainCharacterPropertiesSystem?
            .getCharacterStateAffectedInfoByName(characterStateAffectedName) as slowObject;
        slowed?.Slow(useSlowObjectColor, slowObjectsColor, slowValue, slowDownDuration);
        disableBullet(currentProjectileInfo.impactDisableTimer);
    }
}
