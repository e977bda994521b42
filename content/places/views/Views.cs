using static Qorvel.lockedCameraSystem;

namespace HollowHunt;

/// <summary>Cameras that a place has in place of the player's own. Whoever steps into the volume of one sees through it.</summary>
/// <remarks>
/// Between two volumes there has to be more room than a body takes: whoever turns back there steps into the first one again.
/// </remarks>
public sealed class Views
{
    readonly Site at;
    readonly float yaw;
    readonly lockedCameraSystem system = new() { lockedCameraList = [new() { name = "Views" }, new() { name = "Own view", setCameraToFree = true }] };
    readonly ViewKeeper keeper = new();
    readonly SceneObject home;

    public Views(Site at)
    {
        this.at = at;
        keeper.system = system;
        yaw = MathF.Atan2(at.Ahead.X, at.Ahead.Z) * Maths.Degrees;
        home = at.Put(new("Views") { system, keeper });
    }

    public lockedCameraSystem System => system;

    /// <summary>Stands at a place and looks to another one.</summary>
    public cameraAxis Standing(string name, Vector3 from, Vector3 to, params ReadOnlySpan<Box> volumes)
    {
        var view = Make(name, from, to - from);
        system.lockedCameraList[0].cameraTransformList.Add(view);
        Volumes(view, volumes);
        return view;
    }

    /// <summary>Goes with the character, seen from so far away.</summary>
    /// <param name="high">Metres over his feet at which it looks.</param>
    public cameraAxis Following(string name, Vector3 offset, float high, params ReadOnlySpan<Box> volumes)
    {
        var view = Make(name, default, new Vector3(0, high, 0) - offset);
        // whatever goes along lines of the world has to hang on something that isn't turned
        var pivot = view.lockedCameraPivot = Part("Pivot", view.cameraParentTransform);
        pivot.LocalRotation = Quaternion.Euler(0, -yaw, 0);
        view.axis.SetParent(pivot);
        view.axis.LocalPosition = Quaternion.Euler(0, yaw, 0) * offset;
        (view.followPlayerPosition, view.useZeroCameraTransition) = (true, true);
        system.lockedCameraList[0].cameraTransformList.Add(view);
        Volumes(view, volumes);
        return view;
    }

    /// <summary>Goes with him high above, from where he aims over the ground.</summary>
    public cameraAxis FromAbove(string name, Vector3 offset, params ReadOnlySpan<Box> volumes)
    {
        var view = Following(name, offset, 1, volumes);
        view.useTopDownView = true;
        view.canUseZoom = view.useZoomByMovingCamera = true;
        view.zoomCameraOffsets = new(-4, 3);
        view.zoomByMovingCameraSpeed = 6;
        (view.followPlayerPositionSmoothly, view.followPlayerPositionSpeed) = (true, .12f);
        return view;
    }

    /// <summary>He is seen from the side, and moves along a line through this place.</summary>
    /// <param name="along">The way of the line: to the right for whoever looks ahead from the spot, or ahead.</param>
    public cameraAxis FromTheSide(string name, Vector3 offset, float high, Vector3 line, Vector3 along, params ReadOnlySpan<Box> volumes)
    {
        var view = Following(name, offset, high, volumes);
        view.lockedCameraPivot.LocalPosition = line;
        var way = Quaternion.Euler(0, yaw, 0) * along;
        view.use2_5dView = view.useDefaultZValue2_5d = true;
        view.moveInXAxisOn2_5d = MathF.Abs(way.X) > .5f;
        var right = view.axis.LocalRotation.Right;
        view.reverseMovementDirection = (view.moveInXAxisOn2_5d ? right.X : right.Z) < 0;
        return view;
    }

    /// <summary>Whoever comes in here has his own view again, and so has whoever leaves the whole.</summary>
    /// <param name="ahead">Where he looks then.</param>
    public void Own(Vector3 ahead, Box all, params ReadOnlySpan<Box> volumes)
    {
        var view = Make("Own view", default, ahead);
        system.lockedCameraList[1].cameraTransformList.Add(view);
        Volumes(view, volumes);
        (keeper.own, keeper.all) = (view, all);
    }

    cameraAxis Make(string name, Vector3 from, Vector3 look)
    {
        SceneObject root = new(name);
        home.Add(root);
        var axis = Part("Axis", root.Transform);
        var eye = Part("Camera Position", axis);
        var angles = Quaternion.Look(look).Angles;
        axis.SetLocalPose(from, Quaternion.Euler(0, angles.Y, 0));
        eye.LocalRotation = Quaternion.Euler(angles.X, 0, 0);
        return new()
        {
            name = name, cameraParentTransform = root.Transform, axis = axis, cameraPosition = eye, cameraTriggerParentTransform = root.Transform,
            lookAtPlayerPositionSpeed = 6, cameraTransitionSpeed = 1.6f, moveCameraCursorSpeed = .25f,
            canUseManualLockOn = true, useTransparetSurfaceSystem = true,
        };
    }

    void Volumes(cameraAxis view, params ReadOnlySpan<Box> volumes)
    {
        foreach (var volume in volumes)
        {
            SceneObject trigger = new("Camera Event Trigger")
            {
                Position = volume.Center, Layer = GameLayers.Unseen,
                Parts =
                [
                    new BoxCollider { IsTrigger = true, Size = volume.Size },
                    new eventTriggerSystem
                    {
                        useTagToTrigger = true, tagNeededToTrigger = "Player", dontUseDelay = true, callFunctionEveryTimeTriggered = true,
                        eventList =
                        [
                            new()
                            {
                                name = "Change View", objectToCall = home, sendObjectDetected = true,
                                sendObjectDetectedFunction = nameof(lockedCameraSystem.getPlayerGameObject),
                                functionNameList = [nameof(lockedCameraSystem.setCameraTransform)], sendGameObject = true,
                                objectToSend = view.cameraPosition.SceneObject,
                            },
                        ],
                    },
                ],
            };
            home.Add(trigger);
            view.triggerTransform.Add(trigger.Transform);
            keeper.volumes.Add((volume, view));
        }
    }

    static Transform Part(string name, Transform parent)
    {
        SceneObject part = new(name);
        parent.SceneObject.Add(part);
        return part.Transform;
    }
}

/// <summary>Finds the right view for whoever came without stepping into its volume: at the wheel, fallen, or carried here and away.</summary>
public class ViewKeeper : Behaviour
{
    public lockedCameraSystem system;
    /// <summary>Measured from here.</summary>
    public readonly List<(Box Volume, cameraAxis View)> volumes = [];
    public Box all;
    /// <summary>Gives him his own view back, where he has one.</summary>
    public cameraAxis own;

    protected override void OnFrame()
    {
        // another view may bring somebody along, or send him away
        for (int i = 0; i < playerController.All.Count; i++)
            if (playerController.All[i] is { usedByAI: false, playerCameraManager: playerCamera { temporalCameraViewToLockedCameraActive: false } rig } who)
                Lead(who, rig);
    }

    void Lead(playerController who, playerCamera rig)
    {
        var now = rig.isCameraTypeFree() ? own : rig.currentLockedCameraAxisInfo;
        if (now != own && !volumes.Exists(each => each.View == now)) return;

        var place = Transform.ToLocalPoint(who.playerTransform.Position);
        if (volumes.Exists(each => each.View == now && each.Volume.Contains(place))) return;

        var wanted = (all.Contains(place) ? volumes.Find(each => each.Volume.Contains(place)).View : own) ?? now;
        if (wanted == now) return;

        system.getPlayerGameObject(who.SceneObject);
        system.setCameraTransform(wanted.cameraPosition.SceneObject);
    }
}
