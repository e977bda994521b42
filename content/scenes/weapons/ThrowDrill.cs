/*
 * Lets a player throw his weapons one after the other and call them back, without any input from
 * outside. Build sets up the range and a dummy, gives the player the weapons that can be thrown,
 * and points the throwing system at a look object of its own instead of the camera. Drill then
 * turns the player, aims that object and makes the calls that a key press would, in rounds of six
 * seconds.
 */
namespace HollowHunt;

/// <summary>Somebody who throws one weapon after the other, at a wall of wood and at a dummy, and calls each back.</summary>
public static class ThrowDrill
{
    public static readonly SceneRecipe Recipe = new("Weapons thrown", Build);

    /// <summary>
    /// Both the list given to the player and the order of the drill come from here, so a name that
    /// Drill asks for is one he carries. It must not be empty, since Drill takes a remainder by its
    /// length.
    /// </summary>
    static readonly MeleeArm[] arms = [.. MeleeArms.All.Where(arm => arm.Thrown != null)];

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;

        Site site = new();
        ThrowingRange.Build(site);
        site.Put(Dummy.Make(new(-1.6f, 0, 6), 1.7f));
        foreach (var part in site.Finish()) yield return part;

        var player = PlayerTemplate.Make(fromBehind: true, capabilities: [new Carrying(), new CloseCombat()]);
        var character = player.GetBelow<playerComponentsManager>();
        var carries = MeleeArming.Give(character);
        carries.startGameWithWeapon = true;
        carries.drawWeaponOnStartEnabled = false;
        carries.startGameWithListOfWeapons = true;
        carries.listOfWeaponsToStart = [.. arms.Select(arm => arm.Thing.Name)];
        ThrowMark.Show(player, character);
        // wherever he is seen from
        SceneObject look = new("Look") { Position = new(0, 1.6f, 0) };
        character.SceneObject.Add(look);
        character.mainGrabbedObjectMeleeAttackSystem.mainMeleeCombatThrowReturnWeaponSystem.mainCameraTransform = look.Transform;
        character.SceneObject.Add(new Drill { look = look.Transform });
        yield return player;
    }

    sealed class Drill : Behaviour
    {
        /// <summary>
        /// Seconds from the start of a round, in rising order. Go waits for the differences: .5,
        /// 1.1, .8, 1.8 and 1.8, which make 6.
        /// </summary>
        const float Draws = .5f, Raises = 1.6f, Throws = 2.4f, CallsBack = 4.2f, Ends = 6;

        /// <summary>
        /// The second is the dummy's place in Build, at the height of 1.3; move the two together.
        /// </summary>
        static readonly Vector3[] targets = [new(0, 1.3f, 10.4f), new(-1.6f, 1.3f, 6)];

        public Transform look;

        protected override void OnStart() => StartRoutine(Go());

        IEnumerator<Wait> Go()
        {
            var (carries, fights) = (Get<meleeWeaponsGrabbedManager>(), Get<grabbedObjectMeleeAttackSystem>());
            var view = Get<playerController>().playerCameraGameObject.Transform;
            carries.enableOrDisableMeleeWeaponsGrabbedManager(true);
            for (int i = 0; ; i++)
            {
                yield return Wait.Seconds(Draws);
                // Each weapon gets two rounds, one for each target: i = 0 and 1 throw the first, 2
                // and 3 the second.
                carries.checkMeleeWeaponToUse(arms[i / 2 % arms.Length].Thing.Name, false);
                var target = targets[i % 2];
                // Without the height he turns on the spot and does not lean; only look is tilted
                // to the target.
                Transform.Rotation = view.Rotation = Quaternion.Look((target - Transform.Position).WithY(0));
                yield return Wait.Seconds(Raises - Draws);
                fights.inputPressDownThrowObject();
                yield return Wait.Seconds(Throws - Raises);
                // Aimed just before the release, after body and view have turned, as look hangs on
                // the player and turns with him.
                look.LookAt(target);
                fights.inputPressUpThrowObject();
                yield return Wait.Seconds(CallsBack - Throws);
                fights.inputThrowOrReturnObject();
                yield return Wait.Seconds(Ends - CallsBack);
            }
        }
    }
}
