/*
 * Strikes a wooden target with each weapon in MeleeArms.All and checks that the blow is answered
 * by the weapon's own surface settings and not by those of the fists. Heard gives both combat
 * systems a setting for the same surface that differs only in the word it writes down, so the list
 * tells which of them answered. Chips notes where particles appear and which way they point.
 */
namespace HollowHunt.Tests;

public class StruckSurfaceTests : SceneTest
{
    /// <summary>
    /// Filled by the bounce events and emptied before each blow, so it holds the answers to one
    /// blow only.
    /// </summary>
    readonly List<string> heard = [];

    /// <summary>Each weapon is drawn while the one before is still in the hand.</summary>
    [Fact]
    public void What_a_weapon_meets_is_heard_whichever_hand_strikes()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: [new Carrying(), new CloseCombat()]);
        var character = player.GetBelow<playerComponentsManager>();
        var carries = MeleeArming.Give(character);
        var arms = character.mainGrabbedObjectMeleeAttackSystem;
        var body = character.SceneObject;
        (arms.surfaceInfoOnMeleeAttackList, character.mainCloseCombatSystem.surfaceInfoOnMeleeAttackList) = (Heard("by the weapon"), Heard("by the fists"));
        Add(player);
        Run(1);
        carries.enableOrDisableMeleeWeaponsGrabbedManager(true);

        foreach (var arm in MeleeArms.All)
        {
            carries.checkMeleeWeaponToUse(arm.Thing.Name, false);
            Run(2);
            // Exactly one stored weapon may be active, the one just drawn; the one before it must
            // have gone away during the two seconds.
            Assert.Equal([arm.Thing.Name], carries.meleeWeaponGrabbedInfoList.FindAll(weapon => weapon.weaponStored.Active).ConvertAll(weapon => weapon.Name));

            // The first target has health and the second has none.
            foreach (bool lives in (bool[])[true, false])
            {
                // Back to the start before each blow, since the distance to the target is measured
                // from here and an attack may have moved him.
                body.Transform.SetPose(default, Quaternion.Identity);
                SceneObject target = new("Target")
                {
                    Position = new(0, 1, arm == MeleeArms.Spear ? 1.7f : .9f),
                    Parts = [new BoxCollider { Size = new(1.2f, 2, .4f) }, new meleeAttackSurfaceInfo { surfaceName = "Wood" }]
                };
                // Invincible, so that the target outlasts the blow.
                if (lives) target.Add(new health { invincible = true });
                Add(target);
                Run(.1f);
                heard.Clear();
                Chips.Flown.Clear();
                arms.activateGrabbedObjectMeleeAttack("");
                Run(1.6f);
                target.Destroy();
                // of a pair, only one lands with the first blow
                Assert.Equal(Enumerable.Repeat("by the weapon", arm.Single != null && !lives ? 2 : 1), heard);
                // from the surface, and away from it
                Assert.Equal(heard.Count, Chips.Flown.Count);
                // The target is .4 deep, so its far face is .2 behind its centre and .21 leaves a
                // little room. The attacker stands on the low side of Z, so a direction without
                // notable positive Z doesn't point on into the target.
                Assert.All(Chips.Flown,
                    chips => Assert.True(chips.From.Z < target.Transform.Position.Z + .21f && chips.Way.Z < .1f, $"{arm.Thing.Name}: {chips}"));
            }
        }
    }

    List<grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack> Heard(string how)
    {
        grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack wood = new()
        {
            surfaceName = "Wood", surfaceActivatesBounceOnCharacter = true, useParticlesOnSurface = true, particlesOnSurface = new("Chips") { new Chips() }
        };
        wood.eventOnBounceCharacter.AddListener(() => heard.Add(how));
        return [wood];
    }

    class Chips : Behaviour
    {
        /// <summary>
        /// Static, because the particles are created by the struck surface and the test has no hold
        /// on them. It outlives a single test, so it has to be cleared before use.
        /// </summary>
        public static readonly List<(Vector3 From, Vector3 Way)> Flown = [];
        /// <summary>
        /// The place is noted when the object is switched on, so it must have been positioned and
        /// turned by then.
        /// </summary>
        protected override void OnEnable() => Flown.Add((Transform.Position, Transform.Forward));
    }
}
