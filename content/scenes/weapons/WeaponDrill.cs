/*
 * Takes a player through the melee weapons in MeleeArms.All, drawing, blocking and putting away
 * each in turn. Build gives him the whole list by name and leaves the drawing at the start off.
 * Drill sits beside his managers, switches the melee manager on and then runs rounds of 5.2
 * seconds, one for each weapon, beginning again after the last.
 */
namespace HollowHunt;

/// <summary>A player who draws one weapon after the other, holds it, catches blows with it and puts it away.</summary>
public static class WeaponDrill
{
    public static readonly SceneRecipe Recipe = new("Weapon drill", () => Build());

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;

        var player = PlayerTemplate.Make(fromBehind: true, capabilities: [new Carrying(), new CloseCombat()]);
        var character = player.GetBelow<playerComponentsManager>();
        var carries = MeleeArming.Give(character);
        carries.startGameWithWeapon = true;
        carries.drawWeaponOnStartEnabled = false;
        carries.startGameWithListOfWeapons = true;
        // Drill asks for weapons by the same names from the same array, so what it wants to draw
        // is among what he was given.
        carries.listOfWeaponsToStart = [.. MeleeArms.All.Select(arm => arm.Thing.Name)];
        character.SceneObject.Add(new Drill());
        yield return player;
    }

    sealed class Drill : Behaviour
    {
        /// <summary>
        /// Seconds from the start of a round, in rising order, as the waits are their differences:
        /// .5, 1.5, 1.2, .8 and 1.2. The block is thus held for 1.2 seconds and lowered before the
        /// weapon is put away.
        /// </summary>
        const float Draws = .5f, Blocks = 2, Lowers = 3.2f, PutsAway = 4, Ends = 5.2f;

        protected override void OnStart() => StartRoutine(Go());

        IEnumerator<Wait> Go()
        {
            var (carries, fights) = (Get<meleeWeaponsGrabbedManager>(), Get<grabbedObjectMeleeAttackSystem>());
            carries.enableOrDisableMeleeWeaponsGrabbedManager(true);
            // The remainder keeps i a valid index: after the last weapon it goes back to 0.
            for (int i = 0; ; i = (i + 1) % MeleeArms.All.Length)
            {
                float begin = Time.Now;
                yield return Wait.Seconds(Draws);
                carries.checkMeleeWeaponToUse(MeleeArms.All[i].Thing.Name, false);
                yield return Wait.Seconds(Blocks - Draws);
                fights.inputActivateBlock();
                yield return Wait.Seconds(Lowers - Blocks);
                fights.inputDeactivateBlock();
                yield return Wait.Seconds(PutsAway - Lowers);
                carries.checkToKeepWeapon();
                yield return Wait.Seconds(Ends - PutsAway);
            }
        }
    }
}
