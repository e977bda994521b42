/*
 * Turns the mouse or the fingers into a goal to walk to. ReadPointer sends a ray through each
 * pointer, and the start of a press goes to checkRaycastPosition, which asks for an element first
 * and for ground after that. Both ways end in GoTo, which tries a path and then sets
 * targetToReach, the goal that Walk follows. The kind of target has to be set before GoTo, which
 * reads targetIsObject to choose between the thing itself and the marker.
 */
namespace Qorvel;

/// <summary>What a click means: ground to walk to, or an element.</summary>
public partial class playerNavMeshSystem
{
    /// <summary>What one can walk to, and the elements, which are found whatever they are part of.</summary>
    public int layerForGround, layerForElements;
    /// <summary>What a click ends at, such as leaves that hide the ground: he goes to it. Only what one can walk to when 0.</summary>
    public int layerToPress;
    /// <summary>Ground below what was clicked.</summary>
    public int layerToFindGround;
    /// <summary>Instead of refusing what is too steep, he goes to the ground below it.</summary>
    public bool searchCorrectSurfaceOnHighAngle;
    /// <summary>
    /// Measured between his up and the normal of the surface; the limit itself is refused, so at 80
    /// a slope of 79 passes and one of 80 doesn't.
    /// </summary>
    public float maxSurfaceAngle = 80;
    public bool useCheckHoverPointAndClickElements;
    public bool ignoreClickOnLevelIfUIDetected;
    /// <summary>
    /// Counts only while ignoreClickOnLevelIfUIDetected is on, with whatever lies below these
    /// panels; an entry that is null matches nothing.
    /// </summary>
    public List<SceneObject> UIToIgnoreClickList = [];
    /// <summary>Placed where he goes, with what is seen there.</summary>
    public Transform transformToFollow;
    public SceneObject particlesInTransformToFollow;
    public bool useParticlesToTargetPosition = true;
    /// <summary>A click had an answer; and nobody gets there.</summary>
    public EventList eventOnTargetSelected = new(), eventOnTargetRefused = new();

    /// <summary>
    /// An enemy is the case where all three are false, so clearing them doesn't mean "no target":
    /// targetToReach tells that.
    /// </summary>
    [RunTime] public bool targetIsFriendly, targetIsObject, targetIsSurface;
    [RunTime] public bool canUseTargetParticles = true;

    /// <summary>Metres that an element may lie behind what hides it a little.</summary>
    const float Behind = .6f;

    /// <summary>
    /// Filled anew for a press and emptied after it, which spares a list per press.
    /// </summary>
    readonly List<SceneObject> underPointer = [];
    /// <summary>
    /// Takes the path that GoTo tries, apart from agent.Path, which the line on the ground is drawn
    /// from.
    /// </summary>
    readonly NavPath tried = new();
    /// <summary>
    /// The element that was last told the pointer is on it; it has to be told when the pointer
    /// leaves.
    /// </summary>
    pointAndClickElement hovered;

    /// <summary>
    /// Slow clicks are forgotten before the pointer is read, so a press that comes too late already
    /// counts as a first one.
    /// </summary>
    void ReadPointer()
    {
        NoticeDeviceUse();
        ForgetSlowClicks();
        if (touchJoystick.checkTouchPlatform())
        {
            foreach (var finger in Input.Touches) Read(finger);
        }
        else Read(Input.MouseTouch);
    }

    void Read(Touch finger)
    {
        var ray = mainCamera.ScreenRay(finger.Position);
        // Comes before the test for a press, so elements react to a pointer that only moves. While
        // he uses a device, the hovered element stays as it was.
        if (useCheckHoverPointAndClickElements && !playerControllerManager.usingDevice) Hover(FindElement(ray));
        // Only the start of a press counts: holding or dragging sets no further goal.
        if (finger.Phase != TouchPhase.Began || IsOnInterface(finger.Position)) return;

        checkRaycastPosition(ray);
    }

    pointAndClickElement FindElement(Ray ray)
    {
        if (!Physics.Ray(ray.Origin, ray.Direction, out var met, mainCamera.Far, layerForElements)) return null;

        // Ground may hide the element by up to Behind. With the element at 10 m, ground at 9.5 m
        // still lets it be found, while ground at 9 m hides it, as 9 is less than 9.4.
        bool isHidden = Physics.Ray(ray.Origin, ray.Direction, out var before, met.Distance, layerForGround, triggers: false)
            && before.Distance < met.Distance - Behind;
        // A disabled element gives null like a hidden one, so the press goes on to look for
        // ground.
        return isHidden ? null : met.SceneObject.Get<pointAndClickElement>() is { elementEnabled: true } element ? element : null;
    }

    void Hover(pointAndClickElement now)
    {
        // Elements are told of a change only, not at each reading; null stands for no element
        // under the pointer.
        if (now == hovered) return;

        if (hovered != null) hovered.setHoveringPointAndClickElementState(false);
        hovered = now;
        now?.setHoveringPointAndClickElementState(true);
    }

    bool IsOnInterface(Vector2 pixel)
    {
        if (Interface.ControlAt(pixel) != null) return true;

        // A part that isn't a control, such as the bare back of a panel, isn't caught above, so
        // whatever lies under the pixel is gone through as well.
        Interface.FindAt(pixel, underPointer);
        bool isIgnored = underPointer.Exists(part => IsPartOf(part, pointAndClickPanel)
            || ignoreClickOnLevelIfUIDetected && UIToIgnoreClickList.Exists(panel => IsPartOf(part, panel)));
        underPointer.Clear();
        return isIgnored;

        static bool IsPartOf(SceneObject part, SceneObject whole) => whole != null && (part == whole || part.Transform.IsBelow(whole.Transform));
    }

    void checkRaycastPosition(Ray ray)
    {
        var who = playerControllerManager;
        // Such a press is dropped before any target is touched, and neither event is called.
        if (who.usingDevice || who.isPlayerAiming())
        {
            Log.If(showDebugPrint, "player is using a device, he can't move");
            return;
        }
        if (FindElement(ray) is { } element)
        {
            Log.If(showDebugPrint, "pressed element");
            // False means that the press was dealt with without a walk, for example by a button.
            // It must not fall through to the ground behind the element.
            if (checkPointAndClickElementPressed(element, out var place)) GoTo(place, element);
            return;
        }
        if (!Physics.Ray(ray.Origin, ray.Direction, out var hit, float.PositiveInfinity, layerToPress | layerForGround, triggers: false))
        {
            eventOnTargetRefused.Call();
            return;
        }

        Log.If(showDebugPrint, "pressed surface");
        // What isn't ground, or has a body that can be pushed, is replaced by the ground beside
        // it; from here on hit is that ground.
        if (!Layers.Has(layerForGround, hit.SceneObject.Layer) || hit.Body is { IsKinematic: false })
        {
            if (!FindGroundBefore(hit, out hit))
            {
                eventOnTargetRefused.Call();
                return;
            }
        }
        else if (Vector3.Angle(who.Transform.Up, hit.Normal) >= maxSurfaceAngle)
        {
            // a little before the wall, there is ground
            if (!searchCorrectSurfaceOnHighAngle
                || !Physics.Ray(hit.Point + hit.Normal * Behind, -who.Transform.Up, out hit, float.PositiveInfinity, layerToFindGround, triggers: false))
            {
                Log.If(showDebugPrint, "not valid surface");
                eventOnTargetRefused.Call();
                return;
            }
        }
        // A press on the ground breaks off a double click: the next one on the same thing is a
        // first click again.
        previousElementToUse = null;
        if (usePointAndClickPanel && disablePointAndClickPanelOnSurfacePressed) disablePanelInfo();
        setPlayerTargetPosition(hit.Point);
    }

    /// <summary>Nobody climbs onto what can be pushed, or runs into it: he goes to it, on his side.</summary>
    bool FindGroundBefore(in Hit thing, out Hit ground)
    {
        // The caller passes one variable for both parameters, so whatever is needed of the thing
        // must be read before the ray below overwrites it.
        const float room = .5f;
        var (around, up) = (thing.Collider.Bounds, Vector3.UnitY);
        var aside = (playerTransform.Position - around.Center).WithY(0).Normalized;
        // Half the width of the box along the way to him. For a box of 2 by 1 and a direction of
        // (0.6, 0.8) that is (1.2 + 0.8) / 2 = 1, so the ray goes down 1.5 m from the centre.
        float half = (MathF.Abs(aside.X) * around.Size.X + MathF.Abs(aside.Z) * around.Size.Z) / 2;
        var before = around.Center.WithY(thing.Point.Y) + aside * (half + room);
        return Physics.Ray(before + up * .1f, -up, out ground, float.PositiveInfinity, layerToFindGround, triggers: false);
    }

    /// <summary>Whatever lies below this point.</summary>
    public void checkRaycastPositionWithVector3(Vector3 raycastPosition)
    {
        if (playerControllerManager is null) return;

        const float above = .5f;
        // Starts a little above the point, so that a point lying on the ground still meets it.
        // Without a ground layer the player's own layers serve, and where nothing is met the point
        // itself is tried.
        setPlayerTargetPosition(Physics.Ray(raycastPosition + Vector3.UnitY * above, -Vector3.UnitY, out var hit, float.PositiveInfinity,
            layerForGround == 0 ? playerControllerManager.layer : layerForGround, triggers: false) ? hit.Point : raycastPosition);
    }

    public void setPlayerTargetPosition(Vector3 targetPosition)
    {
        // The element must be forgotten, or its panel and its distance would still apply to a
        // plain place.
        currentPointAndClickElement = null;
        elementMinDistance = null;
        setTargetType(false, false, true);
        GoTo(targetPosition, null);
    }

    /// <summary>Whoever can't get there stays where he is.</summary>
    /// <param name="element">Friends and enemies are followed.</param>
    void GoTo(Vector3 place, pointAndClickElement element)
    {
        if (agent is null) return;

        agent.Enabled = true;
        // If the place itself has no path, the nearest point of the mesh within 2 m is tried. This
        // only decides whether he goes: the goal stays the place that was asked for, and Walk lets
        // him arrive at the end of the path.
        if (!agent.FindPath(place, tried) && !(agent.Map.Sample(place, 2, agent.AreaMask, out var near) && agent.FindPath(near.Position, tried)))
        {
            Log.If(showDebugPrint, "Can't reach");
            // Ends the walk he was on as well, so a refused goal doesn't leave him heading for the
            // earlier one.
            removeTarget();
            eventOnTargetRefused.Call();
            return;
        }
        transformToFollow.Position = place;
        transformToFollow.SceneObject.Active = true;
        if (particlesInTransformToFollow != null)
            particlesInTransformToFollow.Active = useParticlesToTargetPosition && canUseTargetParticles && !usingPlayerNavmeshExternally;
        // Friends and enemies may move, so their own transform is the goal. For a thing it is the
        // marker, since he must stop at the place to stand and not inside the thing.
        targetToReach = element is { objectToUse: { } other } && !targetIsObject ? other.Transform : transformToFollow;
        if (!usingPlayerNavmeshExternally) eventOnTargetSelected.Call();
    }

    /// <summary>
    /// Sets the goal without trying a path and leaves kind and marker alone; setTargetType has to
    /// go with it when the kind changes.
    /// </summary>
    public void setTarget(Transform currentTarget) => targetToReach = currentTarget;

    public void setTargetType(bool isFriendly, bool isObject, bool isSurface)
    {
        targetIsFriendly = isFriendly;
        targetIsObject = isObject;
        targetIsSurface = isSurface;
    }

    public void setCanUseTargetParticlesState(bool state) => canUseTargetParticles = state;
}
