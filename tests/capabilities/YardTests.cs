/*
 * Loads the whole yard, completed as a scene, and tries what its corners offer: shoves, food,
 * chests, doors, guns, walls to walk on, a bell that calls a seeker, and the guide that names the
 * keys. The constructor keeps the player's controller in `body`, and most tests set him before
 * something, turn the camera with him, let a moment pass and press a key. They then wait for an
 * outcome with a time limit rather than for a fixed time, as bodies fall and walk at their own
 * pace. The corners' marks tell where each exhibit lies.
 */
namespace HollowHunt.Tests;

public class YardTests : SceneTest
{
    readonly playerController body;

    public YardTests()
    {
        Scenes.BuildList.Clear();
        // The recipe is completed before it goes on the list; the .6 s that follow the load let
        // the scene start before anything is looked up.
        Scenes.BuildList.Add(EveryScene.Complete(Yard.Recipe));
        Scenes.Load(0);
        Run(.6f);
        body = Scenes.Find<GuidedTour>().Get<playerController>();
    }

    /// <summary>
    /// Read anew at each use, so a condition that waits sees him move.
    /// </summary>
    Vector3 Place => body.Transform.Position;

    /// <summary>Once through the Yard: up the avenue on foot, and a look into every corner.</summary>
    [Fact]
    public void Somebody_who_can_do_everything_walks_up_the_avenue_and_finds_his_feet_in_every_corner()
    {
        var corners = Scenes.FindAll<CornerMark>();
        float end = corners.Max(c => c.Transform.Position.Z);
        Devices.Press(KeyCode.LeftShift);
        Devices.Press(KeyCode.W);
        // The limit grows with the avenue: for one of 100 it is 60 s, which a run has to keep up
        // with.
        RunUntil(() => Place.Z > end, atMost: 10 + end / 2);
        Devices.Release(KeyCode.W);
        Devices.Release(KeyCode.LeftShift);
        // Nothing on the way may have pushed him off the avenue.
        Assert.InRange(Place.X, -Corner.HalfAvenue, Corner.HalfAvenue);

        // As many jumps as there are corners, and a set of those he landed in: the two numbers
        // agree only if no corner was met twice or left out.
        HashSet<CornerMark> seen = [];
        for (int i = 0; i < corners.Count; i++)
        {
            Tap(KeyCode.PageDown);
            Run(.5f);
            // On his feet and near the height of the ground, so a jump that ends on a roof or
            // below the floor fails.
            Assert.True(body.playerOnGround && MathF.Abs(Place.Y) < .3f, $"stands at {Place}");
            seen.Add(corners.Find(c => c.Has(Place)));
            // If he landed in no corner, the search finds nothing and the test fails here.
            Assert.Contains(corners.Find(c => c.Has(Place)).exhibit.Name, Scenes.Find<GuidedTour>().near.Text);
        }
        Assert.Equal(corners.Count, seen.Count);
    }

    [Fact]
    public void A_shove_throws_somebody_down_who_gets_up_and_goes_back_to_his_place()
    {
        var corner = Scenes.FindAll<CornerMark>().Find(c => c.exhibit is Shoving);
        // The partner may be resting while the player is far off, so those who are inactive are
        // searched too.
        var partner = Scenes.FindAll<StandIn>(inactiveToo: true).Find(s => corner.Has(s.Transform.Position));
        var home = partner.Transform.Position;
        // He stands .9 to the side towards lower x and is turned by 90 degrees, which makes him
        // look along x at the partner.
        body.Transform.SetPose(home - new Vector3(.9f, 0, 0), Quaternion.Euler(0, 90, 0));
        Run(.1f);
        Tap(KeyCode.G);
        RunUntil(() => partner.Get<ragdollActivator>().isRagdollActive(), 1);
        Assert.True(partner.Get<health>().healthAmount < 100);
        // on the avenue: whoever is far from the player rests
        body.Transform.Position = new(0, 0, home.Z);
        // Both count: he has to be on his feet again, and within half a metre of where he stood.
        RunUntil(() => !partner.Get<playerController>().isDead && Vector3.Distance(partner.Transform.Position, home) < .5f, 20);
    }

    [Fact]
    public void A_hound_that_is_shoved_falls_as_a_hound_does_and_trots_back()
    {
        var hound = Scenes.Find<Hound>();
        var home = hound.Transform.Position;
        // The head's height shows that the hound stands upright before it is shoved.
        Assert.InRange(hound.Get<Animator>().GetBone("Head").Position.Y, .8f, 1.2f);
        // Stands at its side, .7 away, and looks across it.
        body.Transform.SetPose(home - hound.Transform.Right * .7f, Quaternion.Look(hound.Transform.Right));
        Run(.1f);
        Tap(KeyCode.G);
        RunUntil(() => hound.Get<ragdollActivator>().isRagdollActive(), 1);
        body.Transform.Position = new(0, 0, -4);
        // Getting up and going home are awaited one after the other, each with a limit of its own.
        RunUntil(() => !hound.Get<ragdollActivator>().isRagdollActive(), 9);
        RunUntil(() => Vector3.Distance(hound.Transform.Position, home) < .2f, 12);
    }

    [Fact]
    public void What_lies_on_a_table_is_taken_along_and_eaten()
    {
        var apple = Scenes.FindAll<pickUpObject>().Find(p => p.getPickupObjectName() == "Apple");
        var bag = body.Get<inventoryManager>();
        // Names what is in the bag apart from weapons and empty slots, as "Apple 1", or nothing at
        // all.
        string Things() => string.Join(", ", bag.inventoryList.Where(s => s is { amount: > 0, isWeapon: false }).Select(s => $"{s.Name} {s.amount}"));
        var corner = Scenes.FindAll<CornerMark>().Find(c => c.exhibit.Name == "Belongings").Transform;
        body.Transform.SetPose(apple.Transform.Position.WithY(0) - corner.Forward * .9f, corner.Rotation);
        // The camera doesn't turn with a pose that is set from outside, so it is turned by hand to
        // the same side.
        body.playerCameraGameObject.Transform.Rotation = body.Transform.Rotation;
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse?.GetAbove<pickUpObject>().getPickupObjectName() == "Apple", 2);
        Tap(KeyCode.E);
        Run(.2f);
        Assert.Equal("Apple 1", Things());

        body.Get<health>().takeHealth(20);
        Tap(KeyCode.I);
        bag.getPressedButton(bag.getPlayerInventoryInfoByName("Apple").button);
        Assert.Equal((true, "Apple"), (bag.inventoryOpened, bag.currentObjectName.Text));
        bag.useCurrentObject();
        // He lost 20 and the apple makes it 85; from a full 100 that is 5 gained, and the apple is
        // gone.
        Assert.Equal(("", 85f), (Things(), body.Get<health>().healthAmount));
        Tap(KeyCode.I);
        Assert.False(bag.inventoryOpened);
    }

    [Fact]
    public void A_chest_opens_for_whoever_stands_before_it_and_closes_with_its_menu()
    {
        var chest = Scenes.Find<inventoryBankSystem>();
        var at = chest.Transform;
        body.Transform.SetPose(at.Position - at.Forward * 1.1f, at.Rotation);
        body.playerCameraGameObject.Transform.Rotation = at.Rotation;
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse == chest.SceneObject, 2);
        Tap(KeyCode.E);
        Run(.3f);
        var menu = body.Get<inventoryBankUISystem>();
        Assert.True(menu.menuOpened);
        // Asks the menu itself to move everything, without clicks.
        menu.confirmMoveFullInventoryBankToPlayerInventory();
        Assert.Equal((2, 0), (body.Get<inventoryManager>().getInventoryObjectAmountByName("Medkit"), menu.currentBankInventoryList.Count));

        Tap(KeyCode.Escape);
        Run(.3f);
        // Closing has to undo it on all sides: the menu, the chest and the player, who may move
        // again.
        Assert.Equal((false, false, false, true), (menu.menuOpened, chest.usingInventoryBank, body.usingDevice, body.canMove));
    }

    /// <summary>
    /// Once the chest goes right after the key, while it is still opening, and once when its menu
    /// has been up for a while.
    /// </summary>
    [Theory, InlineData(.05f), InlineData(1)]
    public void Whoever_looks_into_a_chest_that_goes_walks_on(float after)
    {
        var chest = Scenes.Find<inventoryBankSystem>().Transform;
        var before = chest.Position - chest.Forward * 1.1f;
        Play(FormattableString.Invariant($"at {before.X} .05 {before.Z} {chest.Angles.Y}\n wait .5\n key E .05\n wait {after}"));
        // Makes sure he really is held by the chest, as otherwise walking off would prove nothing.
        Assert.True(body.usingDevice);
        chest.SceneObject.Destroy();
        Run(1);
        var from = Place;
        string told = Play("key S .6\n tell")[^1];
        // He must have moved by more than .5 and be in neither menu; the report is shown if he
        // hasn't.
        Assert.True(Vector3.Distance(from, Place) > .5f && !body.playerMenuActive && !body.usingSubMenu, told);
    }

    [Fact]
    public void Whatever_offers_itself_lets_go_again()
    {
        var hands = body.Get<usingDevicesSystem>();
        List<string> used = [], holds = [];
        foreach (var prompt in Scenes.FindAll<deviceStringAction>())
        {
            // some are gone by then, a gate leads away, the bell calls somebody who strikes, and there are grenades in suitcases
            if (prompt == null || prompt.deviceName is "Bell" or "Suitcase" || prompt.SceneObject.Tag != Usable.Tag
                || prompt.GetAbove<pickUpObject>() != null || prompt.GetAbove<Passage>() != null)
                continue;

            // from whichever side it has
            for (int yaw = 0; yaw < 360 && hands.objectToUse != prompt.SceneObject; yaw += 90)
            {
                // The side he comes from, turned in quarters around the prompt; he stands .9 back
                // from it and looks along this direction.
                var ahead = Quaternion.Euler(0, prompt.Transform.Angles.Y + yaw, 0) * Vector3.UnitZ;
                var before = prompt.Transform.Position - ahead * .9f;
                // Looks for ground from .3 above downwards, so he is set on a floor or a step; a
                // side without any is passed over.
                if (!Physics.Ray(before + new Vector3(0, .3f, 0), Vector3.Down, out var ground, 4, GameLayers.Ground, triggers: false)) continue;

                // The angle for the script, from the direction: along z gives 0, along x gives 90.
                float turned = MathF.Atan2(ahead.X, ahead.Z) * Maths.Degrees;
                Play(FormattableString.Invariant($"at {before.X} {ground.Point.Y + .03f} {before.Z} {turned}\n wait .4"));
            }
            // Offered from no side, it is left out of the count and not held against it.
            if (hands.objectToUse != prompt.SceneObject) continue;

            used.Add(prompt.deviceName);
            Play("key E\n wait 1");
            // it takes a moment until he sits
            if (prompt.deviceName == "Wooden horse") Play("wait 2\n key E\n wait 2.5");
            // The ways out are tried one after the other, each only if he is still held: Escape
            // first, then the pause that Escape may have brought, then the key that is held.
            if (body.usingDevice || body.playerMenuActive) Play("key Escape\n wait .8");
            // whoever hides rests there, and comes out by the other key
            if (body.gamePaused) Play("key Escape\n wait .2\n key E\n wait .8");
            // a talk and a flight go on after a pause, and end by a key that is held
            if (body.usingDevice || !body.canMove) Play("key Backspace .7\n wait .8");
            // Taken after the last way out, so only his own walking counts.
            var from = Place;
            string told = Play("key S .6\n tell")[^1];
            // there may be a wall behind him
            if (Vector3.Distance(from, Place) < .25f) told = Play("key D .6\n tell")[^1];
            // Both ways are measured from the same place, and only if neither brings him .25 away
            // is he held to be stuck.
            if (Vector3.Distance(from, Place) < .25f) holds.Add($"{prompt.deviceName} at {from}: {told[..Math.Min(told.Length, 300)]}");
            // A pause left open here would stand in the way of the next device.
            if (body.gamePaused) Play("key Escape");
        }
        // More than twelve have to have been used, or the test would say little by finding nobody
        // stuck.
        Assert.True(holds.Count == 0 && used.Count > 12, $"{string.Join('\n', holds)}\nof {string.Join(", ", used)}");
    }

    [Fact]
    public void Who_lets_go_of_his_body_falls_and_gets_up()
    {
        Tap(KeyCode.Home);
        Run(.8f);
        // The head's height stands for the whole body: below .8 he lies, above 1.4 he stands.
        Assert.True(body.animator.GetBone(Bone.Head).Position.Y < .8f);
        RunUntil(() => !body.isDead && body.animator.GetBone(Bone.Head).Position.Y > 1.4f);
    }

    [Fact]
    public void A_target_tips_over_when_it_is_hit_and_stands_up_again()
    {
        var target = Scenes.FindAll<TippingTarget>()[0];
        applyDamage.checkToDamageQorvelCharacterExternally(5, target.SceneObject, body.SceneObject);
        Run(.5f);
        // An upward axis below .3 means tipped by more than about 72 degrees; above .99 it is
        // within about 8 of upright.
        Assert.True(target.Transform.Up.Y < .3f);
        Run(3);
        // It must be alive again as well, or it would stand there and take no more hits.
        Assert.True(target.Transform.Up.Y > .99f && !target.Get<health>().dead);
    }

    [Fact]
    public void What_a_capability_says_is_translated_beside_it()
    {
        Languages.Choose(1);
        Run(.3f);
        // Reads what is shown and not `Text`, where the other tests look for the English words.
        Assert.Contains("Alle Tasten zeigen", Scenes.Find<GuidedTour>().near.Shown);
    }

    [Fact]
    public void A_barrel_that_is_shoved_burns_blows_up_and_is_replaced()
    {
        var place = Scenes.Find<Restocked>().Transform.Position;
        // The barrel that belongs to this place is the one nearest to it.
        var barrel = Scenes.FindAll<Fuse>().MinBy(f => Vector3.Distance(f.Transform.Position, place));
        // The place is at the barrel's middle, so he is set .46 lower and .8 before it.
        body.Transform.SetPose(place - new Vector3(0, .46f, .8f), Quaternion.Identity);
        Run(.1f);
        Tap(KeyCode.G);
        Run(1);
        // A second after the shove it only burns; the blast has to come within the two that
        // follow.
        Assert.False(barrel.whole.destroyed);
        RunUntil(() => barrel.whole.destroyed, 2);
        // He stayed close by, and that costs him more than 40.
        Assert.True(body.Get<health>().healthAmount < 60);
        // A destroyed object equals null, so this waits for the wreck to be cleared away before a
        // new barrel is looked for.
        RunUntil(() => barrel == null, 12);
        RunUntil(() => Scenes.FindAll<Fuse>().Exists(f => Vector3.Distance(f.Transform.Position, place) < .3f), 6);
    }

    [Fact]
    public void The_guide_tells_what_the_keys_do_now()
    {
        var guide = Scenes.Find<GuidedTour>();
        // Puts together the lines of those groups whose heading has the colour `Look.Bone`; the
        // others are on the page too but aren't counted.
        string All() => string.Concat(guide.line.Transform.Parent.Children.Select(line => line.SceneObject.Get<KeyGroup>())
            .Where(group => group.name.Color == Look.Bone).Select(group => group.lines));
        // With nothing in his hands there is nothing to reload; after Tab below, the same word has
        // to appear and leaning has to go.
        Assert.DoesNotContain("Reload", guide.near.Text);
        Tap(KeyCode.H);
        Assert.Contains("Lean Right", All());
        foreach (string elsewhere in (string[])["Reload", "Horn", "Block", "Knock"]) Assert.DoesNotContain(elsewhere, All());

        Tap(KeyCode.H);
        Assert.False(guide.all.Active);
        Tap(KeyCode.Tab);
        Run(1.5f);
        Assert.Contains("Pull the trigger", guide.near.Text);
        Tap(KeyCode.H);
        Assert.True(guide.all.Active);
        Assert.Contains("Reload", All());
        Assert.DoesNotContain("Lean Right", All());
        Tap(KeyCode.H);

        // nobody turns round in a locker, nor reads there
        var locker = Scenes.Find<hideCharacterFixedPlaceSystem>().Transform;
        var view = ((playerCamera)body.playerCameraManager).playerCameraTransform;
        // He and the view are turned to face the locker's front before he is set .9 before it.
        view.Rotation = body.Transform.Rotation = Quaternion.Look(-locker.Forward);
        body.Transform.Position = (locker.Position + locker.Forward * .9f).WithY(.05f);
        Run(.8f);
        Tap(KeyCode.E);
        Run(2);
        Assert.Contains("Peer", guide.near.Text);
        foreach (string dead in (string[])["Turn Round", "Look Back", "Show all keys"]) Assert.DoesNotContain(dead, guide.near.Text);
    }

    [Fact]
    public void All_buttons_are_shown_with_the_one_for_whatever_he_comes_to_next()
    {
        Devices.Connect(1, "Gamepad");
        Run(.5f);
        // The stick is moved first so that the pad is the device in use, then Back is pressed
        // while the bumper is held.
        Play("axis RightX .5 .1\nwait .5\npad LeftBumper down\npad Back\npad LeftBumper up\nwait .3");
        var guide = Scenes.Find<GuidedTour>();
        Assert.True(guide.all.Active);
        // `Single` throws if there is no group with this heading or more than one.
        string hands = guide.line.Transform.Parent.Children.Select(line => line.SceneObject.Get<KeyGroup>()).Single(group => group.name.Text == "Hands").lines;
        // The button is named as the pad has it, X, and not as the key E.
        Assert.Contains("X</color>   Use", hands);
    }

    [Fact]
    public void A_wall_or_a_ceiling_can_be_walked_on_and_left_again()
    {
        var corner = Scenes.FindAll<CornerMark>().Find(c => c.exhibit is WallWalking).Transform;
        body.Transform.SetPose(corner.ToWorldPoint(new(1.5f, 0, 12)), corner.Rotation);
        body.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        Run(.3f);
        Tap(KeyCode.U);
        // On the ceiling his up points down, and he is more than 7 above the floor.
        RunUntil(() => body.playerOnGround && body.Transform.Up.Same(Vector3.Down) && Place.Y > 7, 4);
        Tap(KeyCode.U);
        RunUntil(() => body.playerOnGround && body.Transform.Up.Same(Vector3.Up) && Place.Y < .1f, 6);
        // Set back to the same spot, so the wall is tried from a known place and not from wherever
        // he fell.
        body.Transform.SetPose(corner.ToWorldPoint(new(1.5f, 0, 12)), corner.Rotation);
        body.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        Run(.3f);
        Tap(KeyCode.Y);
        Run(1);
        // On the wall his up points away from it, against the corner's forward.
        Assert.True(body.playerOnGround && body.Transform.Up.Same(-corner.Forward), $"up is {body.Transform.Up}");

        Devices.Press(KeyCode.W);
        // Walking forward now means climbing, so his height grows while he stays on his ground.
        RunUntil(() => Place.Y > 3, 4);
        Devices.Release(KeyCode.W);
        Run(.3f);
        Assert.True(body.playerOnGround);
        Tap(KeyCode.Y);
        RunUntil(() => body.playerOnGround && body.Transform.Up.Same(Vector3.Up) && Place.Y < .1f, 4);
    }

    [Fact]
    public void Who_dies_comes_back_to_life()
    {
        // Takes a partner whose `way` has a single entry.
        var partner = Scenes.FindAll<StandIn>().Find(one => one.way.Length == 1).SceneObject;
        foreach (var who in (SceneObject[])[body.SceneObject, partner]) applyDamage.killCharacter(who);
        Run(1);
        Assert.True(body.isDead && applyDamage.checkIfDead(partner));
        // Both get up again by themselves, within one limit for the two of them.
        RunUntil(() => !body.isDead && !partner.Get<playerController>().isDead, 14);
        Assert.Equal((100, 100), (body.Get<health>().healthAmount, partner.Get<health>().healthAmount));
    }

    [Fact]
    public void A_bell_wakes_somebody_who_comes_and_strikes_and_goes_home_after_a_minute()
    {
        var bell = Scenes.FindObject("Bell").Transform;
        // The bell hangs at the height `Usable.High`, so that much is taken off to put his feet on
        // the ground.
        body.Transform.SetPose(bell.ToWorldPoint(new(0, -Usable.High, -.9f)), bell.Rotation);
        body.playerCameraGameObject.Transform.Rotation = bell.Rotation;
        Run(.2f);
        // it rested as long as nobody was near
        var seeker = Scenes.Find<Seeker>();
        var home = seeker.Transform.Position;
        Run(2);
        // Unless it is called, the seeker stays where it is even with somebody near.
        Assert.True(Vector3.Distance(seeker.Transform.Position, home) < .5f);
        Tap(KeyCode.E);
        RunUntil(() => body.Get<health>().healthAmount < 100, 30);
        // He can't be hurt for 100 s, which is longer than the 60 and the 30 that follow, so he
        // lives to see it go home.
        body.Get<health>().setInvincibleStateDuration(100);
        Run(60);
        RunUntil(() => Vector3.Distance(seeker.Transform.Position, home) < 1.5f, 30);
        // Once it has gone home he must no longer count as an enemy, or it would set out again.
        Assert.False(body.Get<characterFactionManager>().isCharacterDetectedAsEnemyByOtherFaction(body.SceneObject), "still wanted");
    }

    [Fact]
    public void Who_rings_and_runs_too_far_ends_the_game_although_the_seeker_rests_there()
    {
        var bell = Scenes.FindObject("Bell").Transform;
        var place = bell.ToWorldPoint(new(0, -Usable.High, -.9f));
        body.Transform.SetPose(place, bell.Rotation);
        body.playerCameraGameObject.Transform.Rotation = bell.Rotation;
        Run(.2f);
        var seeker = Scenes.Find<Seeker>();
        Tap(KeyCode.E);
        Run(1);
        // While the seeker is about, the bell can't be rung.
        Assert.False(seeker.bell.Enabled);
        // with his back to it
        body.Transform.SetPose(place - bell.Forward * 40, bell.Rotation * Quaternion.Euler(0, 180, 0));
        body.playerCameraGameObject.Transform.Rotation = body.Transform.Rotation;
        Run(7);
        // Out of reach of the player the seeker is inactive and can do nothing itself, yet the
        // bell must be free and he must be forgotten.
        Assert.False(seeker.SceneObject.ActiveInScene, "it doesn't rest");
        Assert.True(seeker.bell.Enabled, "nobody can ring again");
        Assert.False(body.Get<characterFactionManager>().isCharacterDetectedAsEnemyByOtherFaction(body.SceneObject), "still wanted");
    }

    [Fact]
    public void Whoever_steps_behind_the_gun_on_the_counter_hits_what_he_looks_at()
    {
        var gun = Scenes.Find<MountedGun>().Transform;
        // The target nearest to the gun is the one he can aim at from there.
        var target = Scenes.FindAll<TippingTarget>().MinBy(t => Vector3.Distance(t.Transform.Position, gun.Position));
        var keys = body.Get<playerInputManager>();
        // Asked before and after he steps up, to show that it is the place that gives him the key.
        Assert.False(keys.HoldsNow("Fire a gun on the counter"));
        body.Transform.SetPose(gun.ToWorldPoint(new(0, -1.45f, -.8f)), gun.Rotation);
        Run(.3f);
        Assert.True(keys.HoldsNow("Fire a gun on the counter"));
        // the view goes from behind the shoulder through the middle of the target
        var eyes = body.Get<Gunner>().eyes;
        // Turning the view also moves the eyes, so the direction is worked out anew for 20 frames
        // until it settles on the target.
        for (int i = 0; i < 20; i++)
        {
            body.playerCameraGameObject.Transform.Rotation = Quaternion.Look((target.Transform.ToWorldPoint(new(0, 1.2f, 0)) - eyes.Position).WithY(0));
            RunFrame();
        }
        Assert.True(body.Get<Gunner>().mark.Active);
        Devices.Press(KeyCode.Mouse0);
        RunUntil(() => target.Transform.Up.Y < .5f, 3);
        Devices.Release(KeyCode.Mouse0);
    }

    [Fact]
    public void Doors_slide_apart_for_those_who_come_and_for_a_shot_at_their_mark()
    {
        // Doors worked by a button are left out; these two open by nearness or by a shot.
        var doors = Scenes.FindAll<doorSystem>().FindAll(d => d.doorTypeInfo != doorSystem.doorType.button);
        var wicket = doors.Find(d => d.doorTypeInfo == doorSystem.doorType.trigger);
        body.Transform.Position = wicket.Transform.ToWorldPoint(new(0, .05f, -1.2f));
        RunUntil(wicket.isDoorOpened, 2);
        // From 1.2 to 4 away he is out of the door's range, and it closes.
        body.Transform.Position = wicket.Transform.ToWorldPoint(new(0, .05f, -4));
        RunUntil(wicket.isDoorClosed, 2);

        var hatch = doors.Find(d => d.doorTypeInfo == doorSystem.doorType.shoot);
        // with a launcher he would blow himself up
        var gun = Scenes.FindAll<MountedGun>().FindAll(g => !g.GetBelow<simpleWeaponSystem>().weaponSettings.isExplosive)
            .MinBy(g => Vector3.Distance(g.Transform.Position, hatch.Transform.Position)).Transform;
        body.Transform.SetPose(gun.Position.WithY(.05f) - gun.Forward * .8f, gun.Rotation);
        var eyes = body.Get<Gunner>().eyes;
        // The condition does the work as well: each time it is asked, it aims at the mark, taps
        // the trigger and looks whether the hatch is open, since a single shot may miss.
        RunUntil(() =>
        {
            eyes.Rotation = Quaternion.Look(hatch.Transform.ToWorldPoint(new(0, 1.25f, 0)) - eyes.Position);
            Tap(KeyCode.Mouse0);
            return hatch.isDoorOpened();
        }, 8);
        RunUntil(hatch.isDoorClosed, 6);
    }

    [Fact]
    public void Ground_that_was_kept_is_the_same_as_ground_baked_anew()
    {
        var surface = Scenes.FindAll<NavSurface>()[0];
        surface.Bake(); // the scene's start has filled the store
        var kept = Sorted();
        // The box reaches from -1000 to 1000 on all axes and so covers the yard, which makes this
        // a bake of the whole ground.
        surface.Change(new(new(-1e3f), new(1e3f)));
        // The lists are compared entry by entry and without tolerance, so a corner that has
        // shifted ever so little fails.
        Assert.Equal(Sorted(), kept);

        // The two bakes may list their corners in different orders, so they are sorted by place,
        // and by `GoesOn` where places coincide.
        List<(Vector3 From, bool)> Sorted() =>
            [.. surface.Map.Corners.OrderBy(c => c.From.X).ThenBy(c => c.From.Z).ThenBy(c => c.From.Y).ThenBy(c => c.GoesOn)];
    }
}
