/*
 * Stands a player with a cleaver before a victim, with a vase on one side and a pane on the other,
 * and lets a routine do the cutting. Build arms the player and hands over the objects one by one;
 * the two recipes differ only in whether he is seen from behind. Cuts sits beside the player's
 * managers, draws the cleaver by name and then repeats a round of 7.5 seconds without end.
 */
namespace HollowHunt;

/// <summary>A player who takes careful aim with a cleaver: at a vase, a pane and somebody between them.</summary>
public static class CutsAtWork
{
    public static readonly SceneRecipe Recipe = new("Careful cuts", () => Build(fromBehind: true)),
        Seen = new("Careful cuts through his eyes", () => Build(fromBehind: false));

    static IEnumerable<SceneObject> Build(bool fromBehind)
    {
        foreach (var part in Stage.Day()) yield return part;

        var player = PlayerTemplate.Make(fromBehind: fromBehind, capabilities: [new Belongings(), new Carrying(), new CloseCombat(), new Cutting(),
            new FireWeapons(), new Looks(), new MeleeWeapons(), new SlowMotion()]);
        var character = player.GetBelow<playerComponentsManager>();
        var carries = character.mainMeleeWeaponsGrabbedManager;
        carries.startGameWithWeapon = true;
        carries.drawWeaponOnStartEnabled = false;
        carries.startGameWithListOfWeapons = true;
        // Cuts asks for the weapon by this same name. Drawing at the start is off, so the routine
        // decides when the cleaver comes out.
        carries.listOfWeaponsToStart = [Cleaver.Thing.Name];
        character.SceneObject.Add(new Cuts());
        yield return player;

        var victim = StandIn.Make(MrLong.Creature, new(0, 0, 1.7f));
        victim.Transform.LocalAngles = new(0, 180, 0);
        Cuttable.Give(victim);
        yield return victim;
        yield return new("Vase's place") { Position = new(-.9f, 1.15f, 1.3f), Parts = [new Restocked { template = Brittle.Vase }] };
        yield return new("Pane's place") { Position = new(1.4f, .4f, 1.5f), Parts = [new Restocked { template = Brittle.Pane }] };
    }

    sealed class Cuts : Behaviour
    {
        protected override void OnStart() => StartRoutine(Go());

        IEnumerator<Wait> Go()
        {
            var carries = Get<meleeWeaponsGrabbedManager>();
            var fights = Get<grabbedObjectMeleeAttackSystem>();
            var mode = Get<cuttingModeSystem>();
            carries.enableOrDisableMeleeWeaponsGrabbedManager(true);
            yield return Wait.Seconds(.5f);
            carries.checkMeleeWeaponToUse(Cleaver.Thing.Name, false);
            yield return Wait.Seconds(1.5f);
            for (int i = 0; ; i++)
            {
                // One call switches the mode both on and off: here it opens the round and below it
                // closes it. The two must stay paired, or the next round begins the wrong way
                // about.
                fights.inputEnableOrDisableCuttingMode();
                // The slant grows by 40 degrees a round: -20, 20, 60 and so on. After nine rounds
                // it has turned by 360 and the slants repeat.
                mode.cuttingPanelTransform.LocalRotation = Quaternion.Euler(0, 0, i * 40 - 20);
                yield return Wait.Seconds(.5f);
                mode.inputActivateCut();
                yield return Wait.Seconds(.5f);
                mode.inputActivateCut();
                yield return Wait.Seconds(.5f);
                fights.inputEnableOrDisableCuttingMode();
                yield return Wait.Seconds(6);
            }
        }
    }
}
