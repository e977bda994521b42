/*
 * Equips a character with a bow, a quiver and arrows, and ties its keys, animation states and
 * timed actions together. Give does this for a player and leans on Equip, which builds the bow and
 * its moving parts from a list of arrow kinds; Connect then joins the bow to hands, upper body and
 * bag, and needs what Give has set. Keys reach the bow through Of, or through BowBearer, which
 * hangs the model on back or hand. State names in Moves and action names in Equip have to stay the
 * same.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>A bow on the back with three kinds of arrows. Whoever aims takes one, nocks and pulls it; it flies when he fires.</summary>
sealed class Archery : Capability
{
    /// <summary>
    /// Seconds from the beginning of a movement: the hand is at the quiver, the arrow on the string, the string at the
    /// cheek; and from one arrow to the next.
    /// </summary>
    const float Taken = .3f, Nocked = .6f, Pulled = 1.1f, Next = .8f;

    public override string Name => "Archery";

    /// <summary>
    /// Handlers are built for the character they are asked for, so Equip must already have put a
    /// bowSystem and a BowBearer on that body. One key serves both ways: BowBearer puts the bow
    /// away if it is active, and otherwise takes it if weapon input is allowed.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new("Take the bow or put it away", KeyCode.Period, joystickButtons.X)
        {
            During = While.Hands, OnPad = While.WithBumper, Pressed = c => new() { c.SceneObject.Get<BowBearer>().TakeOrPutAway }
        },
        new("Aim with the bow", KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            During = While.Bow, Pressed = c => new() { { Of(c).inputSetAimBowState, true }, c.SceneObject.Get<BowBearer>().Creak },
            Released = c => new() { { Of(c).inputSetAimBowState, false } }
        },
        new("Loose the arrow", KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            During = While.Bow, Pressed = c => new() { Of(c).inputFireArrow }, Released = c => new() { Of(c).inputStopFireArrowWithoutAim }
        },
        new("Another kind of arrow", KeyCode.Comma, joystickButtons.RightBumper) { During = While.Bow, Pressed = c => new() { Of(c).inputChangeArrowType } },
    ];

    static bowSystem Of(playerComponentsManager character) => character.SceneObject.Get<bowSystem>();

    public override Moves Moves(Creature who)
    {
        // Load Arrow, Bow Drawn and Fire Arrow leave by this one as soon as the aiming flag drops.
        Transition lowered = new("No Bow", .3f, "!Aiming Mode Active") { After = .1f };
        // Has no condition, so drawing and holstering return to No Bow by themselves near their
        // end.
        Transition over = new("No Bow", .2f) { After = .95f };
        // The carried pose hangs on the Left Arm ID: BowBearer sets it to Holds.Bow when the bow
        // reaches the hand and to 0 when it is back in place.
        return new()
        {
            Holds = [new(Holding.Left, "Bow", "Left Arm ID", Holds.Bow, Clips.BowCarried)],
            Layers =
            [
                new("Bow")
                {
                    // Legs stay with the other layers. Fire Arrow has no way to Load Arrow here;
                    // the next arrow is asked for by the last moment of the Fire Arrow action in
                    // Equip.
                    Parts = BodyParts.UpperBody,
                    States =
                    [
                        new("No Bow"), new("Draw Bow", Clips.BowFromBack) { Next = [over] }, new("Holster Bow", Clips.BowToBack) { Next = [over] },
                        new("Load Arrow", Clips.LoadArrow) { Next = [lowered, new("Bow Drawn", .1f) { After = .98f }] },
                        new("Bow Drawn", Clips.BowDrawn) { Next = [lowered] },
                        new("Fire Arrow", Clips.FireArrow) { Next = [lowered] },
                    ],
                },
            ],
        };
    }

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var (body, view) = (character.SceneObject, character.mainPlayerCamera);
        var bearer = Equip(character, view.lookTransform, Bows.Kinds);
        var bow = bearer.archer;
        // Comes after Equip because its events call into the finished bow: whether the bag holds
        // arrows decides whether the bow may fire. Connect reads mainArrowManager, which Equip
        // alone leaves unset.
        arrowManager arrows = bow.mainArrowManager = new()
        {
            eventOnArrowsFoundOnInventory = { { bow.setArrowsAvailableToFireState, true } },
            eventOnArrowsNotFoundOnInventory = { { bow.setArrowsAvailableToFireState, false } }
        };
        body.Add(arrows);
        player.Add(BowDisplay.Make(bow, arrows));
        // The quiver counts as on the back at all times, the bow only while its parent is the
        // back. That is asked through a function because BowBearer changes the parent.
        body.Add(new OutOfHisSight
        {
            who = character.mainPlayerController, eye = view.mainCamera,
            onBack = [new(bearer.quiver, () => true), new(bearer.bow, () => bearer.bow.Transform.Parent == bearer.back)]
        });
    }

    /// <summary>A bow, a quiver and the movements for both, for anybody who has hands.</summary>
    /// <param name="sights">Along which the arrows fly.</param>
    internal static BowBearer Equip(playerComponentsManager character, Transform sights, Bows.Kind[] kinds)
    {
        var body = character.SceneObject;
        // Both hands must exist below the body, since everything further on is hung on them.
        Transform right = Of(Bone.RightHand), left = Of(Bone.LeftHand);
        // Arrows leave from the bow hand, while the nocked one rides on the right hand and so
        // follows the pull.
        SceneObject leaves = new("Arrows leave here") { Position = new(-.05f, -.05f, 0) }, nocked = new("Nocked arrow");
        left.SceneObject.Add(leaves);
        var turn = Arming.HandFrame(Bone.RightHand);
        // The offset is measured in the hand's frame; turn brings it into the axes of the bone.
        right.SceneObject.Add(new SceneObject(Bowstring.Fingers) { Position = turn * new Vector3(0, -.012f, .088f), Angles = turn.Angles });
        right.SceneObject.Add(nocked);

        // Times follow the movement. After a shot the next arrow is begun at .8 seconds and pulled
        // 1.1 later, so shots lie at least 1.9 seconds apart. Change the constants and both limits
        // move along.
        bowSystem bow = new()
        {
            positionToPlaceArrow = nocked, extraUpperBodyRotation = 0, minTimeToAimBow = Pulled, minTimeToShootArrows = Next + Pulled,
            canFireBowWithoutAimEnabled = true, setNewCameraStateOnThirdPerson = true, newCameraStateOnThirdPerson = "Aim Right", setNewCameraStateOnFBA = true,
            newCameraStateOnFBA = "Full Body Awareness Aim",
        };
        nocked.Add(new NockedArrow { archer = bow });
        // The order of kinds is kept in bowWeaponSystemInfoList, and Connect treats the first
        // entry differently from the rest.
        foreach (var kind in kinds)
        {
            var record = Bows.For(kind, leaves.Transform);
            var fires = record.mainSimpleWeaponSystem;
            // Each kind fires through a weapon of its own, which has to know the shooter, his
            // collider and the line of sight. The body needs its collider before Equip runs.
            fires.playerControllerGameObject = body;
            fires.playerCollider = body.Get<Collider>();
            fires.mainCameraTransform = sights;
            body.Add(fires.SceneObject);
            var shown = kind.Thing.Make();
            if (kind.Burns) shown.Add(Bows.Flame());
            // Starts hidden; the selection events of its own record show and hide it, so the arrow
            // in the hand matches the chosen kind.
            shown.Active = false;
            nocked.Add(shown);
            record.useEventOnBowSelected = true;
            record.eventOnBowSelected.Add(BowDisplay.Show, shown);
            record.eventOnBowUnselected.Add(BowDisplay.Hide, shown);
            bow.bowWeaponSystemInfoList.Add(record);
        }
        // Hides whichever arrow is chosen until Load Arrow reaches the quiver at .3 seconds; Fire
        // Arrow hides it again at its start.
        nocked.Active = false;
        body.Add(bow);

        BowBearer bearer = new() { archer = bow, bow = Bows.Make(), hand = left, back = Of(Bone.UpperChest) };
        body.Add(bearer);
        // The dead let go of the bow; PutAway does nothing if it isn't active.
        body.Get<health>().deadFuncionCall.Add(bearer.PutAway);
        var quiver = Quiver();
        bearer.back.SceneObject.Add(bearer.quiver = quiver);
        character.mainPlayerController.characterMeshesListToDisableOnEvent.Add(bearer.Show);

        // Both events lead to the same method: Follow waits .38 seconds and only then looks at
        // bowActive, so the model goes where the latest state wants it.
        bow.eventOnBowEnabled.Add(bearer.Follow);
        bow.eventOnBowDisabled.Add(bearer.Follow);
        Does("Draw Bow", .8f);
        Does("Holster Bow", .8f);
        // Lasts 1.15 seconds, a little more than its last moment at 1.1, so that the pull still
        // falls within the action.
        Does("Load Arrow", Pulled + .05f,
            (Taken, new() { { bow.setPositionToPlaceArrowActiveState, true } }), (Nocked, new() { bow.checkBowHolderLoadArrow }),
            (Pulled, new() { { bow.setPullBowState, true } }));
        // The shot comes first, then the string is let go and the nocked arrow hidden. Again .82
        // seconds leave room for the last moment at .8, which begins the next load.
        Does("Fire Arrow", Next + .02f,
            (0, new()
            {
                bow.fireCurrentBowWeapon, { bow.setPullBowState, false }, { bow.setPositionToPlaceArrowActiveState, false }, bow.checkBowHolderFireArrow
            }), (Next, new() { bow.activateLoadBowAction }));
        return bearer;

        // Within Equip this hides the static Of that finds a bowSystem.
        Transform Of(Bone bone) => body.Transform.FindBelow(Skeleton.NameOf(bone));
        // Each moment is counted from the beginning of the action, not from the moment before it.
        void Does(string name, float seconds, params (float After, EventList Calls)[] moments)
        {
            var action = Actions.Add(body, name, seconds, onTheWay: true);
            (action.useEventInfoList, action.pauseHeadTrack) = (true, false);
            foreach (var (after, calls) in moments) action.eventInfoList.Add(new() { delayToActivate = after, eventToUse = calls });
        }
    }

    /// <summary>Whoever has a bag finds his better arrows in it.</summary>
    public override void Connect(playerComponentsManager character)
    {
        var bow = Of(character);
        Hold(character, bow);
        bow.mainUpperBodyRotationSystem = character.SceneObject.Get<upperBodyRotationSystem>();
        // Without a system for bending the upper body one is made, aimed at a point 30 metres
        // before the camera. As a child of the camera that point turns with the view.
        if (bow.mainUpperBodyRotationSystem == null)
        {
            SceneObject ahead = new("Aimed at") { Position = new(0, 0, 30) };
            character.mainPlayerCamera.mainCameraTransform.SceneObject.Add(ahead);
            bow.mainUpperBodyRotationSystem = Gaze.Bend(character.SceneObject, ahead.Transform, character.mainPlayerCamera.pivotCameraTransform);
        }
        // Without a bag nothing is counted, and the arrow kinds keep their settings from Equip.
        if (character.mainInventoryManager is not { } bag) return;

        bow.arrowsManagedByInventory = true;
        bag.eventOnInventoryListChange.Add(bow.mainArrowManager.updateArrowAmountText);
        // The first kind is left out, so it is not looked for in the bag. For the others the
        // record's name must equal the name of the thing carried there.
        foreach (var kind in bow.bowWeaponSystemInfoList.Skip(1)) (kind.checkArrowsOnInventory, kind.arrowInventoryObjectName) = (true, kind.Name);
    }

    /// <summary>His hands know what to do with it.</summary>
    internal static void Hold(playerComponentsManager character, bowSystem bow)
    {
        var hands = character.mainGrabbedObjectMeleeAttackSystem;
        if (hands == null) hands = character.Add(new grabbedObjectMeleeAttackSystem());
        // BowBearer only grabs or drops the bow; these two events turn that into the bow's active
        // state, which the rest goes by.
        hands.grabbedWeaponInfoList.Add(new()
        {
            Name = Bows.Held, useEventsOnGrabDropObject = true, eventOnGrabObject = { { bow.setBowActiveState, true } },
            eventOnDropObject = { { bow.setBowActiveState, false } }
        });
    }

    /// <summary>On the right side of the back, with the feathers above the shoulder; a sling has the left side.</summary>
    static SceneObject Quiver()
    {
        const float radius = .05f, length = .56f;
        MeshBuilder leather = new();
        // The mouth lies at the origin and the bottom .56 below it, narrowing from .05 to .04; two
        // wider collars sit at top and bottom.
        leather.Cylinder(new(0, -length, 0), default, radius * .8f, radius, 16).Cylinder(new(0, -.03f, 0), new(0, .004f, 0), radius * 1.08f, radius * 1.08f, 16)
            .Cylinder(new(0, -length, 0), new(0, -length + .03f, 0), radius * .88f, radius * .88f, 16);
        SceneObject quiver = new("Quiver")
        {
            Position = new(.15f, .16f, -.165f), Angles = new(5, 0, 4), Parts = [new MeshRenderer { Mesh = leather.Build("Quiver"), Material = hide }]
        };
        for (int i = 0; i < 7; i++)
        {
            // For i from 0 to 6 this picks kinds 0, 0, 0, 1, 2, 0, 0: five of the first and one
            // each of the next two, so Kinds needs at least three entries.
            var arrow = Bows.Kinds[i % 5 < 3 ? 0 : i % 5 - 2].Thing.Make();
            // Steps of 2.4 radians, about 137.5 degrees, keep neighbours apart without a visible
            // pattern.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            arrow.Transform.SetLocalPose(new(sin * .028f, -length + .1f, cos * .028f), Quaternion.Euler(90 + sin * 2, i * 50, cos * 2));
            // nobody looks into it
            foreach (var part in arrow.GetAllBelow<MeshRenderer>()) part.Enabled = part.SceneObject.Name is "Shaft" or "Feathers";
            quiver.Add(arrow);
        }
        return quiver;
    }

    static readonly Material hide = new() { Surface = SurfaceKind.Cloth, Color = new(.24f, .13f, .07f), Shine = .3f, Wear = .5f };

    public override Corner Corner => new(ArcheryButts.Width, ArcheryButts.Depth, ArcheryButts.Build);
}
