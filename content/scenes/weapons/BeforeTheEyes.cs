/*
 * Shows guns in first person, in two manners. The recipe Guns before the eyes has no player: Build
 * hangs the guns and a weapons manager on a camera, and Drill calls the weapon methods directly,
 * gun after gun without end. The other three recipes go through Walk, which makes a real player
 * and adds a behaviour that presses keys and mouse buttons on a timetable, so the whole path from
 * input to weapon is used. Each of those behaviours differs only in its timetable and how it runs
 * it.
 */
namespace HollowHunt;

/// <summary>
/// All guns as they look to whoever holds them, one after the other: drawn, walked and turned about with, aimed, fired,
/// struck with, loaded and put away.
/// </summary>
public static class BeforeTheEyes
{
    public static readonly SceneRecipe Recipe = new("Guns before the eyes", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        for (int i = 0; i < 6; i++) yield return Stage.Part("Pillar", Stage.Floor, new(-5 + i * 2, 1.2f, 9 + i % 2), new(.5f, 2.4f, .5f));
        yield return new("Surfaces") { ImpactSurfaces.Manager() };

        var eyes = Stage.Eyes(new(0, 1.6f, 0), default, 62);
        // Guns and arms are held close to the eye, and a greater near distance would cut them
        // open.
        eyes.Get<Camera>().Near = .03f;
        SceneObject weapons = new("Weapons");
        eyes.Add(weapons);
        playerWeaponsManager manager = new()
        {
            firstPersonActive = true, targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, mainCameraTransform = eyes.Transform,
            weaponsParent = weapons.Transform, ignoreParentWeaponOutsidePlayerBodyWhenNotActive = true,
        };
        foreach (var arm in Firearms.All)
        {
            // Guns go into weaponsList in the order of Firearms.All. Drill counts by the length of
            // the one and picks from the other, so both must stay alike.
            var weapon = arm.Make().Get<IKWeaponSystem>();
            (weapon.weaponsManager, weapon.weaponEnabled) = (manager, true);
            weapons.Add(weapon.SceneObject);
            manager.weaponsList.Add(weapon);
        }
        // Manager and Drill come after the list has been filled, as Drill walks through it when it
        // starts.
        eyes.Add(manager);
        eyes.Add(new Drill());
        yield return eyes;
    }

    /// <summary>All of them before somebody who looks out of his own head, and goes about as keys have him.</summary>
    public static readonly SceneRecipe OutOfTheHead = new("Guns out of the head", static () => Walk(new Keys())),
        OneInEachHand = new("A gun in each hand", static () => Walk(new PairOfKeys())),
        Attached = new("Attachments", static () => Walk(new AttachingKeys()));

    /// <summary>
    /// Shared by the three recipes, which differ in the behaviour handed over. Their lambdas make a
    /// new one for each build, so no routine is carried from one scene into another.
    /// </summary>
    static IEnumerable<SceneObject> Walk(Behaviour keys)
    {
        Capability[] capabilities = [new FireWeapons()];
        var player = PlayerTemplate.Make(capabilities: capabilities);
        player.Add(keys);
        return
        [
            .. Stage.Day(), Stage.Part("Wall", Stage.Floor, new(0, 1.5f, 12), new(12, 3, .4f)), player, new("Surfaces") { ImpactSurfaces.Manager() },
        ];
    }

    /// <summary>Draws both, fires one after the other, and looks at himself from outside.</summary>
    sealed class PairOfKeys : Behaviour
    {
        protected override void OnStart() => StartRoutine(Press());

        static IEnumerator<Wait> Press()
        {
            yield return Wait.Seconds(.5f);
            // Each key is down for .15 seconds. Mouse buttons are then followed by .35 and the
            // rest by 1.5 seconds, long enough for a draw or a change of view. None is in the list
            // for its wait alone.
            foreach (var key in (KeyCode[])[KeyCode.Backslash, KeyCode.None, KeyCode.Mouse1, KeyCode.Mouse0, KeyCode.Mouse1, KeyCode.Mouse0, KeyCode.None,
                KeyCode.V, KeyCode.Mouse1, KeyCode.Mouse0])
            {
                Devices.Press(key);
                yield return Wait.Seconds(.15f);
                Devices.Release(key);
                yield return Wait.Seconds(key is KeyCode.Mouse0 or KeyCode.Mouse1 ? .35f : 1.5f);
            }
        }
    }

    /// <summary>Draws the rifle, puts everything on it, aims, fires both barrels, and looks at it from outside.</summary>
    sealed class AttachingKeys : Behaviour
    {
        protected override void OnStart() => StartRoutine(Press());

        static IEnumerator<Wait> Press()
        {
            (KeyCode Key, float Held, float Then)[] keys =
            [
                (KeyCode.Alpha4, .1f, .8f), (KeyCode.Alpha4, .1f, 2), (KeyCode.K, .1f, 2.5f),
                (KeyCode.Alpha1, .1f, .8f), (KeyCode.Alpha2, .1f, .8f), (KeyCode.Alpha3, .1f, .8f), (KeyCode.Alpha4, .1f, .8f), (KeyCode.Alpha4, .1f, .8f),
                (KeyCode.Alpha5, .1f, 2.5f),
                (KeyCode.K, .1f, 1), (KeyCode.W, 1.4f, 1), (KeyCode.Mouse1, 4, 1), (KeyCode.V, .1f, 2), (KeyCode.K, .1f, 4), (KeyCode.K, .1f, 3),
            ];
            yield return Wait.Seconds(.5f);
            foreach (var (key, held, then) in keys)
            {
                Devices.Press(key);
                // Counts frames instead of waiting once, so that something can happen in the
                // middle of a hold.
                for (float gone = 0; gone < held; gone += Time.FrameTime)
                {
                    // About 2 seconds into the long hold of the aiming button the third button
                    // goes down as well, and stays down until the hold ends.
                    if (key == KeyCode.Mouse1 && gone < 2 && gone + Time.FrameTime >= 2) Devices.Press(KeyCode.Mouse2);
                    yield return Wait.Frame;
                }
                // Let go after every key, whether or not it was pressed, so it cannot stay down
                // into the next step.
                Devices.Release(KeyCode.Mouse2);
                Devices.Release(key);
                yield return Wait.Seconds(then);
            }
        }
    }

    /// <summary>Draws, walks to a wall while looking about, aims, fires and draws the next.</summary>
    sealed class Keys : Behaviour
    {
        protected override void OnStart() => StartRoutine(Press());

        static IEnumerator<Wait> Press()
        {
            // Seconds in one round. The times in the table below count from its start, and the
            // last key, at 11.8, moves on to the next gun before it begins again.
            const float round = 12;
            (KeyCode Key, float From, float To)[] held =
            [
                (KeyCode.W, 2, 3.8f), (KeyCode.Mouse1, 5, 7), (KeyCode.Mouse0, 6, 6.4f), (KeyCode.Mouse0, 7.6f, 8), (KeyCode.W, 8.4f, 9.2f),
                (KeyCode.S, 9.2f, 11.8f),
                (KeyCode.RightBracket, 11.8f, 11.9f),
            ];
            yield return Wait.Seconds(.5f);
            // Pressed once, ahead of the rounds, and not part of the timetable.
            Devices.Press(KeyCode.Tab);
            yield return Wait.Seconds(.1f);
            Devices.Release(KeyCode.Tab);
            float began = Time.Now;
            while (true)
            {
                // 26 seconds after the start, for example, this is 2, and W goes down for the
                // third time.
                float now = (Time.Now - began) % round;
                // W and Mouse0 stand in the table more than once. Going by key and asking whether
                // any of its spans holds keeps one span from releasing what another has pressed.
                foreach (var key in held.Select(hold => hold.Key).Distinct())
                {
                    // The end does not belong to the span, so at 9.2 W is let go and S pressed in
                    // the same frame.
                    bool down = Array.Exists(held, hold => hold.Key == key && now >= hold.From && now < hold.To);
                    // Presses and releases only when the state changes, so a held key does not
                    // count as pressed anew each frame.
                    if (down && !Input.IsHeld(key)) Devices.Press(key);
                    if (!down && Input.IsHeld(key)) Devices.Release(key);
                }
                // Looks to one side for a second and then back for another. The amount is for each
                // frame, so how far it turns depends on the frame rate.
                if (now is > 2.5f and < 3.5f) Devices.MoveMouse(new(6, 0));
                if (now is > 3.5f and < 4.5f) Devices.MoveMouse(new(-6, 0));
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>Shows what one does with each.</summary>
    sealed class Drill : Behaviour
    {
        /// <summary>
        /// Written by Show and read by OnPhysicsStep: the routine only says what the pretended
        /// walker is doing, and the sway follows from it at the pace of physics.
        /// </summary>
        IKWeaponSystem.swayStep step = new() { onGround = true, canMove = true };

        protected override void OnStart()
        {
            foreach (var weapon in Get<playerWeaponsManager>().weaponsList)
            {
                // The parameter is compared as well as the number, since a number has meaning only
                // under its own parameter. A gun needs an entry here for its arms to take the
                // right pose.
                var hold = Array.Find(Holds.All, hold => hold.Parameter == "Weapon ID" && hold.Id == weapon.newAnimatorWeaponID);
                var arms = OwnArms.Make(Survivor.Creature, weapon.Transform, hold: hold.Ready);
                // the body stands sideways behind a long gun
                arms.Transform.LocalRotation = Quaternion.About(Vector3.UnitY, weapon.extraRotation);
                // The model says where the hands go, and the arms reach for those two grips.
                var model = weapon.weaponSystemManager.weaponSettings.weaponMesh.Get<ThingParts>();
                (arms.RightHand, arms.LeftHand) = (model.RightHand, model.LeftHand);
                weapon.firstPersonArms = arms.SceneObject;
                // Only a model with a grip for the left hand alone can be one of a pair. It gets
                // two further meshes, each with a single arm, because each hand then holds its own
                // gun.
                if (model.LeftHandAlone is { } left)
                {
                    var info = weapon.firstPersonWeaponInfo;
                    info.rightHandDualWeaopnInfo.firstPersonHandMesh = OneArm(weapon, BodyParts.RightArm, arms.RightHand);
                    info.leftHandDualWeaponInfo.firstPersonHandMesh = OneArm(weapon, BodyParts.LeftArm, left);
                }
                // Arms and guns are hidden until Take brings one out; otherwise all would show at
                // once before the camera.
                weapon.enableOrDisableFirstPersonArms(false);
                weapon.enableOrDisableWeaponMesh(false);
            }
            StartRoutine(Show());
        }

        static SceneObject OneArm(IKWeaponSystem weapon, BodyParts arm, Transform grip)
        {
            var shown = OwnArms.Make(Survivor.Creature, weapon.Transform, arm);
            // Sets just the grip of the arm that was made, and leaves the other unset.
            if (arm == BodyParts.RightArm) shown.RightHand = grip;
            else shown.LeftHand = grip;
            return shown.SceneObject;
        }

        protected override void OnPhysicsStep()
        {
            foreach (var weapon in Get<playerWeaponsManager>().weaponsList)
                if (weapon.currentWeapon) weapon.setWeaponSway(step);
        }

        IEnumerator<Wait> Show()
        {
            // Never ends: after the last gun i returns to 0, and the pair is shown again before
            // the first.
            for (int i = 0; ; i = (i + 1) % Firearms.All.Length)
            {
                if (i == 0)
                    foreach (var wait in ShowPair()) yield return wait;

                var weapon = Get<playerWeaponsManager>().weaponsList[i];
                var fires = weapon.weaponSystemManager;
                Take(weapon);
                yield return Wait.Seconds(1);

                // One second of walking, then half a second of turning, then still again, so that
                // the shots are seen without sway from either.
                step = step with { movement = new(0, 1) };
                yield return Wait.Seconds(1);

                step = step with { movement = default, look = new(1, 0) };
                yield return Wait.Seconds(.5f);

                step = step with { look = default };
                // Calling this each frame with true in second place is a trigger held for half a
                // second, so automatic guns go on firing. The call with false after the loop lets
                // go of it.
                for (float gone = 0; gone < .5f; gone += Time.FrameTime)
                {
                    fires.shootWeapon(false, true, false);
                    yield return Wait.Frame;
                }
                fires.shootWeapon(false, false, false);
                yield return Wait.Seconds(.5f);

                // Two calls for one thing: the first moves the gun before the eye, the second
                // tells the firing side that it is aimed. Both are taken back below, before
                // loading.
                weapon.aimOrDrawWeaponFirstPerson(true);
                fires.setWeaponAimState(false, true);
                yield return Wait.Seconds(.5f);

                for (float gone = 0; gone < .5f; gone += Time.FrameTime)
                {
                    fires.shootWeapon(false, true, false);
                    yield return Wait.Frame;
                }
                fires.shootWeapon(false, false, false);
                yield return Wait.Seconds(.5f);

                weapon.aimOrDrawWeaponFirstPerson(false);
                fires.setWeaponAimState(false, false);
                yield return Wait.Seconds(.5f);

                fires.manualReload();
                yield return Wait.Seconds(3);

                foreach (var wait in PutAway(weapon)) yield return wait;
            }
        }

        IEnumerable<Wait> ShowPair()
        {
            // The first two guns with a walking position for the right hand of a pair. If there
            // are none, the loops have nothing to do and only the waits pass.
            var pair = Get<playerWeaponsManager>().weaponsList.Where(weapon => weapon.firstPersonWeaponInfo.rightHandDualWeaopnInfo.walkPosition != null)
                .Take(2).ToArray();
            foreach (var weapon in pair)
            {
                // Told that they are a pair, and which hand each is in, before being drawn, so
                // that the draw already uses the right places. The first goes to the right hand.
                weapon.setUsingDualWeaponState(true);
                weapon.setUsingRightHandDualWeaponState(weapon == pair[0]);
                Take(weapon);
            }
            yield return Wait.Seconds(1.5f);

            foreach (var weapon in pair)
            {
                // Pressed and let go in the same frame for a single shot, with half a second
                // before the other gun's turn.
                weapon.weaponSystemManager.shootWeapon(false, true, false);
                weapon.weaponSystemManager.shootWeapon(false, false, false);
                yield return Wait.Seconds(.5f);
            }
            foreach (var weapon in pair) weapon.weaponSystemManager.manualReload();
            yield return Wait.Seconds(3);

            foreach (var wait in PutAway(pair)) yield return wait;
            // Taken back only after both are away, so that each is later shown alone with both
            // arms.
            foreach (var weapon in pair) weapon.setUsingDualWeaponState(false);
        }

        static void Take(IKWeaponSystem weapon)
        {
            // Made current and carried first, and drawn last, so the draw acts on a gun that is
            // already in use.
            weapon.setCurrentWeaponState(true);
            weapon.weaponSystemManager.setWeaponCarryState(false, true);
            weapon.weaponSystemManager.activateWeaponUpdate();
            weapon.drawOrKeepWeaponFirstPerson(true);
        }

        static IEnumerable<Wait> PutAway(params IKWeaponSystem[] weapons)
        {
            // All start to go away together, and the second after that lets the movement finish.
            // Only then do they stop being current, which also ends their sway in OnPhysicsStep.
            foreach (var weapon in weapons) weapon.drawOrKeepWeaponFirstPerson(false);
            yield return Wait.Seconds(1);

            foreach (var weapon in weapons)
            {
                weapon.weaponSystemManager.setWeaponCarryState(false, false);
                weapon.setCurrentWeaponState(false);
            }
        }
    }
}
