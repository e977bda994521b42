/*
 * Lets a character take loose things, hold them before the chest or floating, throw them, and lift
 * several at once. Give builds grabObjects for the single thing, grabObjectsPowerSystem for the
 * many, and the marks on the screen; Keys leads input to both through the hub. In each frame
 * Attentive moves the point from which the hands look and keeps them searching, PromptFromAfar
 * shows a key for what they found, and FloatsWhileFree drops what floats when the character arms
 * himself or hides. Give needs the controller, camera, health and ragdoll to be there already.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Things are taken from afar or in both hands, turned, stacked, put into slots, and thrown.</summary>
sealed class Carrying : Capability
{
    /// <summary>Kilograms that somebody lifts.</summary>
    public const float Strength = 40;

    /// <summary>
    /// Either way of having a thing, before the chest or floating. Keys for throwing and dropping
    /// go by this, those for turning and moving by While.Floating alone.
    /// </summary>
    const While Loaded = While.Load | While.Floating;

    public override string Name => "Carrying and throwing";

    /// <summary>
    /// The first entry has to stay first: Give takes Keys[0].Name as the action whose key is shown
    /// in prompts. The key L stands for two actions, turning what floats and lifting all around,
    /// which During tells apart. Throwing takes two steps, as Held gathers force and Released lets
    /// go.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new("Take it, put it down, hold to throw", KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            OnPad = While.OnFoot, During = While.OnFoot | While.Soaring | While.FreeHands | Loaded,
            Pressed = c => new() { c.mainGrabObjects.inputGrabObject },
            Held = c => new() { c.mainGrabObjects.inputHoldToLaunchObject }, Released = c => new() { c.mainGrabObjects.inputReleaseToLaunchObject },
        },
        // a gamepad has buttons of their own for that, besides
        new("Throw it", KeyCode.None, joystickButtons.RightTrigger)
        {
            During = Loaded, Held = c => new() { c.mainGrabObjects.inputHoldToLaunchObject },
            Released = c => new() { c.mainGrabObjects.inputReleaseToLaunchObject },
        },
        new("Put it down", KeyCode.None, joystickButtons.X)
        {
            During = Loaded, OnPad = While.World, Pressed = c => new() { c.mainGrabObjects.dropObject }
        },
        // also while something else lies before him
        new("Let it fall", KeyCode.None, joystickButtons.B) { During = Loaded, Pressed = c => new() { c.mainGrabObjects.dropObject } },
        new("Turn what floats", KeyCode.L, joystickButtons.RightDPadX)
        {
            During = While.Floating, Pressed = c => new() { { c.mainGrabObjects.inputSetRotateObjectState, true } },
            Released = c => new() { { c.mainGrabObjects.inputSetRotateObjectState, false } }
        },
        new("Push it away", KeyCode.K, joystickButtons.RightBumper)
        {
            During = While.Floating, Held = c => new() { { c.mainGrabObjects.inputZoomObject, true } }
        },
        new("Pull it near", KeyCode.J, joystickButtons.LeftBumper)
        {
            During = While.Floating, Held = c => new() { { c.mainGrabObjects.inputZoomObject, false } }
        },
        new("Lift all around, then hold to throw", KeyCode.L, joystickButtons.LeftTrigger)
        {
            OnPad = While.WithBumper,
            During = While.FreeHands,
            Pressed = c => new() { Power(c).inputGrabObjects }, Held = c => new() { Power(c).inputHoldToLaunchObjects },
            Released = c => new() { Power(c).inputReleaseToLaunchObjects },
        },
    ];

    public override Moves Moves(Creature who) =>
        new() { Meanwhile = [new(Carryable.ThrownWithBothHands, Clips.Shove) { Next = [new("Nothing", .15f) { After = .85f }] }] };

    /// <summary>
    /// Looked up when a key is used, because Keys is made without knowing a character.
    /// </summary>
    static grabObjectsPowerSystem Power(playerComponentsManager character) => character.SceneObject.Get<grabObjectsPowerSystem>();

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var body = character.SceneObject;
        var legs = character.mainPlayerController;
        var rig = character.mainPlayerCamera;
        // before the chest, where the arms of somebody who carries a load are
        SceneObject load = new("Load") { Position = new(0, 1.1f, .22f) }, view = new("View");
        // Stands in for the shape of what is carried, on a layer of its own. It is off until there
        // is a load; the hands get both the collider and its object below.
        BoxCollider solid = new() { Enabled = false };
        SceneObject loadsShape = new("Shape of the load") { Layer = GameLayers.Carried, Parts = [solid] };
        body.Add(load);
        body.Add(view);
        // Turns the camera's place into the view that the hands look from. It is added before the
        // hands exist, which it allows for by looking them up in each frame.
        body.Add(new Attentive { camera = rig.lookTransform, view = view.Transform });
        body.Add(loadsShape);

        SceneObject aim = new("Aim")
        {
            Pane.At(Align.Center, 18, 18), new Image { Color = Look.Bone.WithAlpha(.9f), Radius = 9, Line = 2.5f, TakesPointer = false }
        };
        SceneObject weight = new("Weight")
        {
            Pane.At(Align.Center, 0, -44, 200, 30), new Label { Font = Look.Texts, Size = Look.SmallSize, Ground = Look.Ground, TakesPointer = false }
        };
        // One pane in two roles: the slider moves it as its bar, and the object Filled is drawn by
        // it. With two panes the bar would never seem to fill.
        Pane filled = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Size = default };
        // This slider is handed to the hands and to the power below, so one bar shows the force of
        // both kinds of throw. It takes no input of its own.
        Slider force = new() { Bar = filled, Interactable = false };
        SceneObject charge = new("Charge")
        {
            Pane.At(Align.Center, 0, -60, 220, 7), force, new Image { Color = Look.Soot.WithAlpha(.7f), Radius = 4, TakesPointer = false },
            new SceneObject("Filled") { filled, new Image { Color = Look.Ember, Radius = 4, TakesPointer = false } },
        };
        var hint = Pieces.KeyHint("", "Take");
        hint.Add(new CanvasGroup());
        hint.Add(new SecondPrompt { finder = character.mainUsingDevicesSystem });
        // Hidden until there is something to tell. PromptFromAfar reads whether aim is active as
        // the sign that something was found, so it must not be left on.
        aim.Active = weight.Active = charge.Active = hint.Active = false;
        player.Add(new SceneObject("Carrying") { new Canvas { Order = -1 }, aim, weight, charge, hint });

        // A mask of layers: Ground is one already, whereas Hunters is a number and has to be
        // shifted. The shift binds more tightly than the bar, so no brackets are needed.
        int sees = GameLayers.Ground | 1 << GameLayers.Hunters;
        // They look from view and not from the camera, so that what stands between camera and
        // character is not taken. What floats can be moved between .6 and 2.4 metres and starts at
        // 1.2. ForceMode.Force acts for one physics step, and Carryable reckons with that step
        // when it sets the mass for a throw; change the mode and thrown things no longer reach the
        // speeds meant there.
        grabObjects hands = new()
        {
            grabObjectsEnabled = true, ableToGrabTags = [Carryable.Tag], grabbedObjectTag = "Untagged", grabbedObjectLayer = "Carried",
            layer = sees | 1 << GameLayers.Knobs,
            mainCollider = legs.mainCollider, mainCameraTransform = view.Transform, mainCamera = rig.mainCamera,
            maxDistanceGrab = 5, holdDistance = 1.2f, maxDistanceHeld = 4.4f, holdSpeed = 9, enableTransparency = false,
            objectCanBeRotated = true, rotateSpeed = 160, canUseZoomWhileGrabbed = true, zoomSpeed = 3, minZoomDistance = .6f, maxZoomDistance = 2.4f,
            // the wheel moves the camera, and leaves in his hands what is there
            pauseCameraMouseWheelWhileObjectGrabbed = true,
            canGrabVehicles = false, useInfiniteStrength = false, strengthAmount = Strength, showCurrentObjectWeight = true,
            weightPanel = weight, currentObjectWeightText = weight.Get<Label>(), regularWeightTextColor = Look.Bone, tooHeavyWeightTextColor = Look.Ember,
            useObjectToGrabFoundShader = true, objectToGrabFoundShader = Shader.Outlined, shaderOutlineWidth = .012f, shaderOutlineColor = Look.Bone,
            foundObjectToGrabCursor = aim, powerSlider = force, useThrowObjectsLayer = true, throwObjectsLayerToCheck = sees,
            // a throw of a second is as hard as it gets
            minTimeToIncreaseThrowForce = 200, increaseThrowForceSpeed = 800, maxThrowForce = Carryable.HardestThrow, extraThorwForce = 0,
            launchedObjectsCanMakeNoise = true, powerForceMode = ForceMode.Force,
            placeToCarryPhysicalObjectsThirdPerson = load.Transform, placeToCarryPhysicalObjectsFirstPerson = load.Transform,
            grabbedObjectClonnedColliderTransform = loadsShape.Transform,
            grabbedObjectClonnedCollider = solid, handInfoList =
            [
                new() { Name = "Right", IKGoal = LimbGoal.RightHand, IKHint = LimbHint.RightElbow, weightLerpSpeed = 6 },
                new() { Name = "Left", IKGoal = LimbGoal.LeftHand, IKHint = LimbHint.LeftElbow, weightLerpSpeed = 6 },
            ],
            showGrabObjectIconEnabled = true, grabObjectIcon = hint, keyText = hint.GetBelow<Label>(inactiveToo: true), extraTextStartActionKey = "",
            extraTextEndActionKey = "", grabObjectActionName = Keys[0].Name, getClosestDeviceToCameraCenter = true,
        };
        body.Add(hands);
        Gantry.Allow(character, hands);
        var afar = Pieces.KeyHint("", "Take");
        afar.Add(new CanvasGroup { Opacity = 0 });
        // Sits on the hint that it shows, which is therefore hidden by its opacity and not by
        // Active: the object has to go on running to bring itself back.
        afar.Add(new PromptFromAfar { hands = hands, finder = character.mainUsingDevicesSystem, key = afar.GetBelow<Label>() });
        aim.Transform.Parent.SceneObject.Add(afar);
        // lets go of things before he drives, hides or has himself changed
        if (character.mainPlayerStatesManager == null) body.Add(new playerStatesManager());
        // whoever falls has his hands full with himself
        character.mainHealth.deadFuncionCall.Add(hands.checkToDropObjectOnDeath);
        // The ragdoll is used without a check, like the health before it. Both must have been
        // given before this capability.
        body.Get<ragdollActivator>().eventOnEnterRagdoll.Add(hands.checkToDropObjectOnDeath);

        // beside him, where they hide neither him nor what he looks at
        SceneObject around = new("Around") { Position = new(0, 1.9f, 0) };
        // Four angles make eight places, as Places mirrors them. Those for the view from within
        // lie farther back, 90 to 156 degrees, to keep what floats out of the picture.
        List<Transform> seenFromBehind = Places(50, 72, 94, 116), seenFromWithin = Places(90, 112, 134, 156);
        body.Add(around);
        // Made after the hands, since it borrows their view. Force grows from 200 to 900 at 800 a
        // second, so a full charge takes 700 / 800 = .875 seconds.
        grabObjectsPowerSystem power = new()
        {
            grabObjectsEnabled = true, ableToGrabTags = [Carryable.Tag], grabRadius = 6, layerToDetectObjects = GameLayers.Ground, layerToDamage = sees,
            carryObjectsTransform = body.Transform,
            carryObjectsTransformFirstPersonList = seenFromWithin, carryObjectsTransformThirdPersonList = seenFromBehind,
            useCarryObjectsAnimation = false, minForceToLaunchObjects = 200, maxForceToLaunchObjects = 900, addForceToLaunchObjectsSpeed = 800,
            mainCameraTransform = hands.mainCameraTransform, mainPlayerCollider = legs.mainCollider,
            slider = force,
        };
        body.Add(power);
        body.Add(new FloatsWhileFree { power = power, who = character });
        (hands.useEventOnCheckIfDropObject, hands.eventOnCheckIfDropObject) = (true, new() { power.checkIfDropObject });

        // degrees to each side of where he looks
        List<Transform> Places(params int[] aside)
        {
            List<Transform> places = [];
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < aside.Length; i++)
                {
                    // A point 1.7 metres ahead, turned about the upright axis: 50 degrees gives
                    // 1.30 aside and 1.09 ahead. Every second place is half a metre higher, so
                    // that neighbours don't bump into one another.
                    SceneObject place = new("Place") { Position = Quaternion.Euler(0, side * aside[i], 0) * new Vector3(0, i % 2 * .5f, 1.7f) };
                    around.Add(place);
                    places.Add(place.Transform);
                }
            return places;
        }
    }

    public override Corner Corner => new(18, 17, CarryingCorner.Build);
}

/// <summary>What floats around somebody falls as soon as he has something else in his hands, or hides.</summary>
public class FloatsWhileFree : Behaviour
{
    public grabObjectsPowerSystem power;
    public playerComponentsManager who;

    protected override void OnFrame()
    {
        // Any one of the four states is enough, as the mask is compared with 0. With nothing
        // afloat the state isn't even asked for.
        if (!power.carryingObjects || (who.Now & (While.Hidden | While.Gun | While.Blade | While.Bow)) == 0) return;

        // Clears a charge that was being gathered before the things drop, or it would outlast
        // them.
        power.currentForceToLaunchObjects = 0;
        power.dropObjects();
    }
}

/// <summary>Tells the key for what he looks at but doesn't stand at, unless something else has a prompt.</summary>
public class PromptFromAfar : Behaviour
{
    public grabObjects hands;
    public usingDevicesSystem finder;
    public Label key;

    protected override void OnFrame()
    {
        // Something must be in sight and light enough, with exactly the full strength still
        // allowed, and the hands free. A prompt close by goes first, be it for a thing to grab or
        // for a device, so that two never stand on the screen together. A missing controller fails
        // the pattern and hides the hint.
        bool isShown = hands.foundObjectToGrabCursor.Active && hands.objectFocus && !hands.grabObjectIconActive && !finder.iconButtonActive
            && hands.currentObjectWeight <= hands.strengthAmount && finder.playerControllerManager is { playerMenuActive: false, usingDevice: false }
            && (finder.playerInput.Now & While.FreeHands) != 0;
        Get<CanvasGroup>().Opacity = isShown ? 1 : 0;
        // Asked for anew in each frame that shows it, so the label follows the key that is set for
        // the action.
        if (isShown) key.Text = finder.playerInput.LabelOf(hands.grabObjectActionName);
    }
}

/// <summary>Looks for things to take whenever its character has nothing else in mind.</summary>
public class Attentive : Behaviour
{
    public Transform camera;
    /// <summary>On the camera's line of sight, beside the head: what stands between the two is out of reach.</summary>
    public Transform view;

    protected override void OnFrame()
    {
        var head = Transform.ToWorldPoint(new(0, 1.6f, 0));
        // Slides from the camera along its line of sight until level with the head. With the
        // camera 3 metres behind and looking straight ahead the product is 3, and the search
        // begins beside the head. Max keeps the point from falling behind the camera when that
        // looks away from the head.
        view.SetPose(camera.Position + camera.Forward * MathF.Max(Vector3.Dot(head - camera.Position, camera.Forward), 0), camera.Rotation);
        // Switches the search on again whenever it has ended and nothing is held. While something
        // is held it is left alone. No hands at all fail the pattern, so nothing happens.
        if (Get<grabObjects>() is { aiming: false } hands && !hands.isGrabbedObject()) hands.setAimingState(true);
    }
}
