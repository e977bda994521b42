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
    readonly SceneObject home;

    public Views(Site at)
    {
        this.at = at;
        yaw = MathF.Atan2(at.Ahead.X, at.Ahead.Z) * Maths.Degrees;
        home = at.Put(new("Views") { system });
    }

    public lockedCameraSystem System => system;

    /// <summary>Stands at a place and looks to another one.</summary>
    public cameraAxis Standing(string name, Vector3 from, Vector3 to, params ReadOnlySpan<Box> volumes)
    {
        var view = Make(name, from, to - from);
        system.lockedCameraList[0].cameraTransformList.Add(view);
        Volumes(view, eventTriggerSystem.triggerType.enter, volumes);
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
        Volumes(view, eventTriggerSystem.triggerType.enter, volumes);
        return view;
    }

    /// <summary>He is seen from the side, and moves along a line through this place.</summary>
    /// <param name="along">The way of the line: to the right for whoever looks ahead from the spot, or ahead.</param>
    public cameraAxis FromTheSide(string name, Vector3 offset, float high, Vector3 line, Vector3 along, params ReadOnlySpan<Box> volumes)
    {
        var view = Following(name, offset, high, volumes);
        view.lockedCameraPivot.LocalPosition = line;
        var way = Quaternion.Euler(0, yaw, 0) * along;
        (view.use2_5dView, view.useDefaultZValue2_5d, view.moveInXAxisOn2_5d) = (true, true, MathF.Abs(way.X) > .5f);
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
        Volumes(view, eventTriggerSystem.triggerType.enter, volumes);
        Volumes(view, eventTriggerSystem.triggerType.exit, all);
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
            lookAtPlayerPositionSpeed = 6, cameraTransitionSpeed = 1.6f, moveCameraCursorSpeed = .05f,
        };
    }

    void Volumes(cameraAxis view, eventTriggerSystem.triggerType when, params ReadOnlySpan<Box> volumes)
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
                        triggerEventType = when, useTagToTrigger = true, useTagList = true, tagList = ["Player", Usable.Vehicle], dontUseDelay = true,
                        callFunctionEveryTimeTriggered = true,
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
        }
    }

    static Transform Part(string name, Transform parent)
    {
        SceneObject part = new(name);
        parent.SceneObject.Add(part);
        return part.Transform;
    }
}
