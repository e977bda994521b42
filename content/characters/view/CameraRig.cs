using static Qorvel.headBob;
using static Qorvel.playerCamera;

namespace HollowHunt;

/// <summary>What the hunted one sees through: a camera in the head of its own body, which can also stand behind it.</summary>
public static class CameraRig
{
    public const string Slide = "Slide View", SlideWithin = "Full Body Awareness Slide", OnFourLegs = "On Four Legs";

    /// <summary>Degrees from the lower to the upper edge; a runner sees a little more.</summary>
    const float Wide = Settings.UsualView;
    const float WideWhileRunning = 74, Aimed = 52;

    /// <summary>The rig stands beside its character, and is told to the controller.</summary>
    public static SceneObject Make(playerController controller, bool fromBehind)
    {
        Camera eye = new() { FieldOfView = Wide, Near = .03f, LayerMask = ~(1 << GameLayers.OnMap | 1 << GameLayers.Examined | GameLayers.OnlyFelt) };
        SceneObject look = new("Look"), camera = new("Eye")
        {
            Tag = "MainCamera",
            Parts = [eye, new SoundListener { Walls = GameLayers.Ground & ~(1 << GameLayers.Vehicles) }, new ScreenEffects { Vignette = .35f, Noise = .15f },
                new FromWithin { Body = controller.playerTransform.SceneObject }, look]
        };
        headBob bob = new()
        {
            headBobEnabled = true, externalShakeEnabled = true,
            currentState = "Static Idle", useDynamicIdle = true, timeToActiveDynamicIdle = 4, bobStatesList = Movements(), externalShakeInfoList = Shakes(),
        };
        SceneObject bobbing = new("Head Bob") { bob, camera };
        Glance turns = new();
        SceneObject steps = new("Steps") { new LivingEye { Who = controller, Bob = bob }, bobbing };
        SceneObject glance = new("Glance") { turns, steps };
        SceneObject place = new("Camera Position") { glance };
        SceneObject pivot = new("Pivot") { place };
        turns.pivot = pivot.Transform;

        playerCamera rig = new()
        {
            mainCamera = eye, lookTransform = look.Transform, mainCameraParent = bobbing.Transform, mainCameraTransform = place.Transform,
            pivotCameraTransform = pivot.Transform,
            fullBodyAwarenessEnabled = true, fullBodyAwarenessActive = !fromBehind, currentStateName = fromBehind ? "Third Person" : "Full Body Awareness",
            playerCameraStates = States(controller.head), smoothBetweenState = .12f, usePivotCameraCollisionEnabled = true, fovChangeSpeed = 14,
            // the hunted one has his own eyes and no others
            moveCameraPositionWithMouseWheelActive = fromBehind, maxExtraDistanceOnThirdPerson = 2.2f,
            // a whole turn takes a hand's width of the mouse
            firstPersonHorizontalRotationSpeed = 1.6f, firstPersonVerticalRotationSpeed = 1.5f, thirdPersonHorizontalRotationSpeed = 1.6f,
            thirdPersonVerticalRotationSpeed = 1.5f, firstPersonHorizontalRotationSpeedZoomIn = .8f, firstPersonVerticalRotationSpeedZoomIn = .75f,
            thirdPersonHorizontalRotationSpeedZoomIn = .8f, thirdPersonVerticalRotationSpeedZoomIn = .75f,
            layerToCheckPossibleTargetsBelowCursor = GameLayers.Ground & ~(1 << GameLayers.Fading) | 1 << GameLayers.Characters | 1 << GameLayers.Hunters,
            settings = new() { layer = GameLayers.Ground & ~(1 << GameLayers.Fading), zoomEnabled = fromBehind },
        };
        SceneObject root = new("Camera Rig") { rig, pivot };
        root.Add(new SceneObject("Flashlight")
        {
            Layer = GameLayers.Characters, Parts = [new Flashlight { View = pivot.Transform, Glance = glance.Transform, Holder = controller }, Flashlight.Lamp]
        });

        // from behind: walls give way to his view, and he himself does where it has no room
        root.Add(new setTransparentSurfaces
        {
            playerControllerManager = controller, checkSurfaceActiveAtStart = true, layer = 1 << GameLayers.Fading, capsuleCastRadius = .12f,
            rayOriginPositionFreeCamera = camera.Transform, rayTargetPositionFreeCamera = pivot.Transform,
            rayOriginPositionLockedCamera = camera.Transform, rayTargetPositionLockedCamera = pivot.Transform,
        });
        root.Add(new playerCullingSystem
        {
            mainPlayerCamera = rig, playerTransform = pivot.Transform, cameraTransform = camera.Transform, cullingShader = Shader.Stippled,
            minDistanceToApplyShader = 1.1f, slerpCullingSpeed = 14, playerGameObjectWithChildList = [controller.playerTransform.SceneObject],
        });

        root.Add(new SeenThrough { view = rig, eyes = camera.Transform, player = pivot.Transform });

        (controller.playerCameraManager, controller.playerCameraGameObject) = (rig, root);
        (controller.playerCameraTransform, controller.mainCameraTransform) = (root.Transform, place.Transform);
        controller.fullBodyAwarenessActiveAtStart = !fromBehind;
        controller.updateHeadbobState = true;
        return root;
    }

    static List<cameraStateInfo> States(Transform head)
    {
        const float standing = 1.58f, crouched = 1.02f, sitting = .9f;
        // how far a head leans aside, and how far with a gun before it that his other hand has to reach
        const float Freely = .28f, Supported = .12f;
        return
        [
            Behind("Third Person", standing, new(.38f, .06f, -2.1f)),
            Behind(FightingEye.Beside, standing, new(.7f, .16f, -2.5f)),
            // two bodies, one of whom may lie
            Behind(BesideBoth.View, 1.12f, new(0, .5f, -3.3f)),
            Behind("Third Person Crouch", crouched, new(.42f, .12f, -1.8f)),
            Behind("Move Away", standing, new(0, .4f, -4.2f)),
            Behind("Aim Right", standing, new(.48f, .04f, -1.05f), Aimed),
            Behind("Aim Left", standing, new(-.48f, .04f, -1.05f), Aimed),
            Behind("Aim Right Crouch", crouched, new(.48f, .04f, -1.05f), Aimed),
            Behind("Aim Left Crouch", crouched, new(-.48f, .04f, -1.05f), Aimed),
            Behind(Slide, sitting, new(.25f, .85f, -2.6f), Wide + 10),
            Behind("Aim Right On Slide", sitting, new(.48f, .04f, -1.05f), Aimed), Behind("Aim Left On Slide", sitting, new(-.48f, .04f, -1.05f), Aimed),
            Behind("AI Camera", standing, new(0, 0, -2)),
            Behind(OnFourLegs, 1.05f, new(.2f, .25f, -2.6f)),
            Behind("Locked Camera", standing, default),
            Behind("Vehicle Passenger", 1.2f, new(0, .2f, -2.6f)),
            Within("First Person", standing), Within("First Person Crouch", crouched),
            InHead("Full Body Awareness", Wide), InHead("Full Body Awareness Crouch", Wide), InHead(FightingEye.Within, Wide + 12),
            InHead(SlideWithin, Wide + 10),
            InHead("Full Body Awareness Aim", Aimed, Supported), InHead("Full Body Awareness Crouch Aim", Aimed, Supported),
            InHead("Through a Telescope", 11),
            InHead("Full Body Awareness Dual Aim", Aimed), InHead("Full Body Awareness Crouch Dual Aim", Aimed),
        ];

        cameraStateInfo Behind(string name, float height, Vector3 from, float view = Wide) => Leaning(new()
        {
            Name = name, pivotPositionOffset = new(0, height, 0), camPositionOffset = from, yLimits = new(-60, 70), useYLimitsOnLookAtTargetActive = true,
            initialFovValue = view, maxFovValue = view + WideWhileRunning - Wide, minFovValue = 30, fovTransitionSpeed = 60,
        });

        cameraStateInfo Within(string name, float height) => Leaning(new()
        {
            Name = name, pivotPositionOffset = new(0, height, 0), yLimits = new(-80, 80),
            initialFovValue = Wide, maxFovValue = WideWhileRunning, minFovValue = 30, fovTransitionSpeed = 60,
        });

        cameraStateInfo InHead(string name, float view, float aside = Freely) => Leaning(new()
        {
            Name = name, followTransformPosition = true, transformToFollow = head, useFollowTransformPositionOffset = true,
            followTransformPositionOffset = new(0, .09f, .1f), pivotPositionOffset = new(0, standing, 0), yLimits = new(-80, 72), isLeanOnFBA = true,
            FBALeanPositionOffsetX = aside, FBALeanPositionOffsetY = -.05f, initialFovValue = view, maxFovValue = view + WideWhileRunning - Wide,
            minFovValue = 30, fovTransitionSpeed = 60,
        });

        static cameraStateInfo Leaning(cameraStateInfo state)
        {
            state.leanEnabled = true;
            (state.maxLeanAngle, state.leanAngleOnSurfaceFound) = (9, 3);
            state.leanSpeed = 7;
            state.leanHeight = .5f;
            state.leanRaycastDistance = .6f;
            return state;
        }
    }

    /// <summary>The body's own steps are felt already; this adds what hands and breath do to a view. Half a step is one swing sideways.</summary>
    static List<bobStates> Movements()
    {
        return
        [
            Swing("Static Idle", new(.12f, .08f, 0), new(.9f, .6f, 0)),
            Swing("Dynamic Idle", new(.35f, .3f, .1f), new(1.1f, .5f, .7f)),
            Swing("Walking", new(.18f, .14f, .2f), new(18.4f, 9.2f, 9.2f)),
            Swing("Running", new(.4f, .3f, .4f), new(21.6f, 10.8f, 10.8f)),
            Swing("Crouching", new(.2f, .2f, .25f), new(8, 4, 4)),
            Swing("Run Crouching", new(.3f, .26f, .35f), new(12, 6, 6)),
            Swing("Air", default, default),
            Swing("Jump Start", default, default), Swing("Jump End", default, default),
            Swing("Sprint Shake", new(.5f, .36f, .5f), new(21.6f, 10.8f, 10.8f)),
            Swing("Shaking", new(.6f, .6f, .5f), new(31, 27, 23)),
            Swing("High Shaking", new(1.2f, 1.1f, 1), new(37, 33, 29)),
            Swing("External Force", default, default),
        ];

        static bobStates Swing(string name, Vector3 degrees, Vector3 speed) =>
            new()
            {
                Name = name, enableBobIn = viewTypes.both, bobTransformStyle = bobTransformType.onlyRotation, eulAmount = degrees,
                eulSpeed = speed, eulSmooth = 7
            };
    }

    static List<externalShakeInfoListElement> Shakes()
    {
        return [Named("Damage", 3, .35f), Named("Fall", 2.2f, .3f), Named("Explosion", 5, .9f), Named("Footfall", .9f, .25f), Named("Roar", 1.6f, 1.4f)];

        static externalShakeInfoListElement Named(string name, float degrees, float seconds) => new()
        {
            name = name, sameValueBothViews = true, useDamageShakeInThirdPerson = true,
            thirdPersonDamageShake = new()
            {
                shakeRotation = new Vector3(1, .7f, .8f) * degrees, shakeRotationSpeed = new(43, 37, 29), shakeRotationSmooth = 18,
                shakeDuration = seconds, decreaseShakeInTime = true, decreaseShakeSpeed = 1 / seconds,
            },
        };
    }
}
