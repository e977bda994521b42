namespace Qorvel;

/// <summary>Which of the things in reach the character would use now.</summary>
public partial class usingDevicesSystem
{
    /// <summary>Metres above his feet.</summary>
    const float Shoulder = 1.5f;

    /// <summary>What stands in the way, and what has parts to point at.</summary>
    public int layer;
    public float raycastDistance;

    /// <summary>What one looks at comes first, instead of what is nearest.</summary>
    public bool getClosestDeviceToCameraCenter, useMaxDistanceToCameraCenter;
    public float maxDistanceToCameraCenter = 20;
    public bool useMinDistanceToUseDevices;
    public float minDistanceToUseDevices = 4;
    public bool useOnlyDeviceIfVisibleOnCamera;
    public bool ignoreCheckIfObstacleBetweenDeviceAndPlayer = true;
    public bool checkIfDevicesGameObjectDetectedNotActive;

    public bool useDeviceFoundShader;
    public Shader deviceFoundShader;
    public float shaderOutlineWidth;
    public Color shaderOutlineColor = Color.Clear;

    [RunTime] public SceneObject objectToUse;
    [RunTime] public deviceInfo currentDeviceInfo;
    [RunTime] public deviceStringAction deviceStringManager;
    /// <summary>The one with an outline.</summary>
    [RunTime] public SceneObject currentDeviceToUseFound;

    // a part of the chosen thing, at which the camera looks
    [RunTime] public bool searchingDevicesWithRaycast, secondaryDeviceFound;
    [RunTime] public SceneObject currentRaycastFoundObject;
    [RunTime] public deviceInfo secondaryDeviceInfo;
    [RunTime] public deviceStringAction secondaryDeviceStringManager;

    [RunTime] public float currentAngleWithTarget;

    deviceInfo offered;

    public bool hasDeviceToUse() => objectToUse != null;
    public bool isCurrentDeviceToUseFound(SceneObject objectToCheck) => objectToCheck != null && objectToCheck == currentDeviceToUseFound;
    public void updateClosestDeviceList() => getclosestDevice(false, false);

    public void setUseMinDistanceToUseDevicesState(bool state) => useMinDistanceToUseDevices = state;
    public void setUseDeviceFoundShaderState(bool state) => useDeviceFoundShader = state;

    /// <returns>Its place in the list, or -1.</returns>
    public int getclosestDevice(bool activeDevicesIcons, bool checkForCameraDistance)
    {
        // whoever is held by a thing can only leave it, whatever he sees from there
        if (usingDevicePreviously && objectToUse != null && playerControllerManager is { usingDevice: true }) return deviceGameObjectList.IndexOf(objectToUse);
        if (!FindNearest(checkForCameraDistance, out int index)) return -1;

        if (activeDevicesIcons) PlaceMarkers(index);
        if (index == -2 || index == -1 && getClosestDeviceToCameraCenter && useMaxDistanceToCameraCenter)
        {
            if (objectToUse != null) checkIfSetOriginalShaderToPreviousDeviceFound(objectToUse);
            objectToUse = null;
        }
        if (index < 0) return -1;

        var found = deviceGameObjectList[index];
        // whatever was handed to him from afar hasn't been offered to him yet
        if (found == objectToUse && offered == deviceList[index]) return index;

        if (objectToUse != null) checkIfSetOriginalShaderToPreviousDeviceFound(objectToUse);
        objectToUse = found;
        setCurrentDeviceStringManagerInfo(deviceList[index]);
        removeSecondaryDeviceInfo();
        checkIfSetNewShaderToDeviceFound(found);
        return index;
    }

    /// <summary>The nearest of those that can be used from here; -2 where there are only others.</summary>
    /// <returns>False when something was found switched off, which ends the search for now.</returns>
    bool FindNearest(bool checkForCameraDistance, out int index)
    {
        index = -1;
        float least = float.PositiveInfinity;
        bool byLook = getClosestDeviceToCameraCenter && mainCamera != null && playerControllerManager is not { lockedCameraActive: true };
        for (int i = 0; i < deviceList.Count; i++)
        {
            if (deviceGameObjectList[i] == null)
            {
                RemoveAt(i--);
                deviceListContainsElements = deviceList.Count > 0;
                continue;
            }
            // nobody is told that he has left a trigger that was switched off
            if (deviceList[i].trigger is { Enabled: false })
            {
                if (objectToUse == deviceGameObjectList[i]) objectToUse = null;
                RemoveAt(i--);
                deviceListContainsElements = deviceList.Count > 0;
                continue;
            }
            if (checkIfDevicesGameObjectDetectedNotActive && !deviceGameObjectList[i].ActiveInScene)
            {
                // nobody uses what isn't there
                if (objectToUse == deviceGameObjectList[i])
                {
                    checkIfSetOriginalShaderToPreviousDeviceFound(objectToUse);
                    objectToUse = null;
                }
                RemoveAt(i);
                deviceListContainsElements = deviceList.Count > 0;
                return false;
            }

            var place = deviceList[i].deviceTransform.Position;
            float distance = byLook ? mainCamera.DistanceToCenter(place) : Vector3.Distance(place, Transform.Position);
            if (distance >= least || byLook && useMaxDistanceToCameraCenter && distance >= maxDistanceToCameraCenter) continue;

            float angle = currentAngleWithTarget;
            if (CanBeUsedFromHere(deviceList[i], checkForCameraDistance)) (least, index) = (distance, i);
            else
            {
                currentAngleWithTarget = angle;
                if (index < 0) index = -2;
            }
        }
        return true;
    }

    /// <summary>Of this player's part of the screen, in pixels and, into the picture, in metres. What lies behind the camera comes last.</summary>
    bool CanBeUsedFromHere(deviceInfo device, bool checkForCameraDistance)
    {
        if (device.needsHands && playerControllerManager is { customCharacterControllerActive: true }) return false;

        var place = device.deviceTransform.Position;
        // what stands behind him is in nobody's way
        var toHim = Transform.Position + Transform.Up - place;
        if (!ignoreCheckIfObstacleBetweenDeviceAndPlayer && device.checkIfObstacleBetweenDeviceAndPlayer
            && Physics.Ray(place, toHim, out var hit, MathF.Min(raycastDistance, toHim.Length()), layer) && hit.Collider != mainCollider) return false;

        if (checkForCameraDistance)
        {
            float farthest = device.useCustomMinDistanceToUseDevice ? device.customMinDistanceToUseDevice : minDistanceToUseDevices;
            // his arm begins at his shoulder: what hangs above him is as near as what is before his eyes
            var way = place - Transform.Position;
            way -= Transform.Up * MathF.Max(0, Vector3.Dot(way, Transform.Up) - Shoulder);
            if (useMinDistanceToUseDevices && !device.ignoreDistanceToDevice && way.Length() > farthest) return false;

            if (useOnlyDeviceIfVisibleOnCamera && !device.ignoreUseOnlyDeviceIfVisibleOnCamera && playerControllerManager is not { usingDevice: true })
            {
                bool hasPoint = device.useCustomDeviceTransformPosition && device.customDeviceTransformPosition != null;
                if (!IsOnScreen(hasPoint ? device.customDeviceTransformPosition.Position : place, out _)) return false;
            }
        }
        if (!device.useCustomMinAngleToUse) return true;

        var direction = device.useRelativeDirectionBetweenPlayerAndObject ? (place - Transform.Position).Normalized : device.deviceTransform.Forward;
        currentAngleWithTarget = Vector3.SignedAngle(Transform.Forward, direction, Transform.Up);
        // seen from behind, what one looks at may well lie behind his back
        if (device.useRelativeDirectionBetweenPlayerAndObject && !firstPersonActive && !isFullBodyAwarenessActive && mainCameraTransform != null
            && Vector3.SignedAngle(mainCameraTransform.Forward.OnPlane(Transform.Up), direction.OnPlane(Transform.Up), Transform.Up) is var seen
            && MathF.Abs(seen) < MathF.Abs(currentAngleWithTarget)) currentAngleWithTarget = seen;
        return MathF.Abs(currentAngleWithTarget) <= device.customMinAngleToUseDevice;
    }

    /// <summary>A large thing may have parts that do something else: the one in the middle of the screen counts.</summary>
    void LookForParts()
    {
        if (mainCameraTransform == null) return;

        if (!Physics.Ray(mainCameraTransform.Position, mainCameraTransform.Forward, out var hit, raycastDistance, layer)) removeSecondaryDeviceInfo();
        else if (hit.SceneObject != currentRaycastFoundObject)
        {
            currentRaycastFoundObject = hit.SceneObject;
            secondaryDeviceStringManager = currentRaycastFoundObject.Get<deviceStringAction>();
            secondaryDeviceFound = secondaryDeviceStringManager != null;
            secondaryDeviceInfo = null;
            if (secondaryDeviceFound)
            {
                secondaryDeviceInfo = new() { deviceGameObject = currentRaycastFoundObject, deviceTransform = currentRaycastFoundObject.Transform };
                Copy(secondaryDeviceStringManager, secondaryDeviceInfo, isPart: true);
            }
            checkDeviceName();
        }

        if (secondaryDeviceFound) (currentDeviceInfo, iconButtonCanBeShown) = (secondaryDeviceInfo, true);
        else if (deviceStringManager is not { showIcon: true }) currentDeviceInfo = null;
    }

    public void removeSecondaryDeviceInfo()
    {
        (secondaryDeviceInfo, secondaryDeviceStringManager) = (null, null);
        currentRaycastFoundObject = null;
    }

    public void checkIfSetNewShaderToDeviceFound(SceneObject objectToCheck)
    {
        currentDeviceToUseFound = objectToCheck;
        if (useDeviceFoundShader)
            objectToCheck?.Get<outlineObjectSystem>()?.setOutlineState(true, deviceFoundShader, shaderOutlineWidth, shaderOutlineColor,
                playerControllerManager);
    }

    public void checkIfSetOriginalShaderToPreviousDeviceFound(SceneObject objectToCheck)
    {
        currentDeviceToUseFound = null;
        if (!useDeviceFoundShader || objectToCheck == null || objectToCheck.Get<outlineObjectSystem>() is not { } outline) return;
        if (grabObjectsManager is { useObjectToGrabFoundShader: true } hands && hands.isCurrentObjectToGrabFound(outline.getMeshParent())) return;

        outline.setOutlineState(false, null, 0, Color.White, playerControllerManager);
    }
}
