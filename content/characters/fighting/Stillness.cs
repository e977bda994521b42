namespace HollowHunt;

/// <summary>Both bodies stand still for some frames when a blow lands: that is its weight.</summary>
public class Stillness : Behaviour
{
    /// <summary>Seconds: for a light blow, a heavy one, and one that is turned aside.</summary>
    public const float Light = 2 / 60f, Heavy = 4 / 60f, Parried = 6 / 60f;

    /// <summary>Damage from which on a blow is heavy.</summary>
    public const float Hard = 20;
    const float Pace = .03f;

    closeCombatSystem fists;
    grabbedObjectMeleeAttackSystem blades;

    protected override void OnStart()
    {
        var hub = Get<playerComponentsManager>();
        (fists, blades) = (Get<closeCombatSystem>(), hub?.mainGrabbedObjectMeleeAttackSystem);
    }

    /// <summary>One of his blows has hurt somebody.</summary>
    public void Begin()
    {
        if (fists != null) foreach (var limb in fists.combatLimbList) Share(limb.hitCombatManager);
        if (blades == null) return;

        Share(blades.currentHitCombat);
        Share(blades.dualWieldHitCombat);
    }

    void Share(hitCombat blow)
    {
        if (blow is not { damageAppliedInLastAttack: true }) return;

        float seconds = blow.getLastDamageApplied() >= Hard ? Heavy : Light;
        Hold(SceneObject, seconds);
        Hold(applyDamage.getCharacter(blow.lastSurfaceDetected), seconds);
    }

    public static void Hold(SceneObject character, float seconds)
    {
        // whoever is slowed for longer stays so
        if (character?.Get<playerController>() is not { isDead: false } who || who.isAnimSpeedMultiplierChangedDuringXTimeActive()) return;

        who.setNewAnimSpeedMultiplierDuringXTime(seconds);
        who.setReducedVelocity(Pace);
    }
}
