/*
 * Draws the arc of a throw from shootPosition to what the camera or its cursor points at.
 * changeParableState starts and stops a routine that calls Draw once each physics step. Draw keeps
 * a fixed order: Look casts the ray and sets surfaceFound, rayColliding and endPosition, Show
 * switches the line by them, and then DrawArc and Mark read them. Switching on and off can also
 * pose the throwing arm and let the head track turn the body.
 */
namespace Qorvel;

/// <summary>Shows where something would fly that is thrown now.</summary>
/// <remarks>A picture of the way, not the way itself: the farther the throw, the higher it rises.</remarks>
public class launchTrayectory : Behaviour
{
    /// <summary>Metres above a surface at which the mark lies, and of one's own body that a look passes.</summary>
    const float Above = .08f, Past = .2f;

    public Transform shootPosition;
    /// <summary>Whose up lifts the arc.</summary>
    public SceneObject character;
    public Transform mainCameraTransform;

    /// <summary>What a throw can meet.</summary>
    public int layer;
    public LineRenderer lineRenderer;
    /// <summary>
    /// numberOfPoints counts the pieces of the arc, so the line gets one point more.
    /// </summary>
    public float width, numberOfPoints;
    /// <summary>Whose material flows along the arc.</summary>
    public bool animateTexture;
    public float animationSpeed, tillingOffset;
    public Color textureColor = Color.White;

    /// <summary>
    /// When on, the look has no end; when off, it ends after maxDistanceWhenNoSurfaceFound.
    /// </summary>
    public bool raycastCheckingEnabled = true;
    /// <summary>
    /// Lets the arc end in the air when the look meets nothing; without it the arc is hidden then.
    /// </summary>
    public bool useMaxDistanceWhenNoSurfaceFound;
    public float maxDistanceWhenNoSurfaceFound;
    public bool checkForPlayerCollider;
    public Collider playerCollider;
    public playerCamera mainPlayerCamera;
    /// <summary>A camera that doesn't turn aims with its cursor.</summary>
    public bool checkIfLockedCameraActive;

    public bool showTargetPositionIcon;
    public SceneObject targetPositionIcon;
    public bool rotateTargetPositionIcon;
    /// <summary>Degrees a second.</summary>
    public float rotateTargetPositionIconSpeed;

    /// <summary>The arm that is about to throw; 0 for none.</summary>
    public bool useHoldThrowArmAnimation;
    public int holdThrowMeleeWeaponAnimatorID;
    public string actionActiveAnimatorName = "Action Active", holdThrowMeleeWeaponAnimatorName = "Action ID";
    public string setExitStateOnArmsTriggerName = "Set Exit State On Arms";
    /// <summary>Seen from the side, the body turns to where the throw goes.</summary>
    public bool useHeadTrackCheckingLaunchDirection;
    public float headTrackBodyWeightOnAim = 1;

    [RunTime] public bool parableEnabled, surfaceFound;
    /// <summary>The arc has an end.</summary>
    [RunTime] public bool rayColliding;
    [RunTime] public Vector3 startPosition, endPosition;
    /// <summary>
    /// Metres from where the ray began that met the surface, so not the length of the throw. The
    /// texture is scaled by it.
    /// </summary>
    [RunTime] public float hitDistance;

    Hit hit;
    float currentAnimationOffset;
    /// <summary>
    /// True while AimWithBody has the head track changed, so that a second call with the same state
    /// does nothing.
    /// </summary>
    bool checkBodyAimStateActive;
    Routine mainCoroutine;

    protected override void OnStart()
    {
        // who switches it on as he is made means it
        if (!parableEnabled) Show(false);
    }

    protected override void OnDisable()
    {
        // Stops the routine and lets go of arm and head. parableEnabled is false afterwards, so
        // enabling the component again draws nothing until changeParableState(true) is called.
        if (parableEnabled) changeParableState(false);
    }

    public void setMainCameraTransform(Transform camera) => mainCameraTransform = camera;
    public void stopUpdateCoroutine() => StopRoutine(ref mainCoroutine);

    public void changeParableState(bool state)
    {
        // Compared before the flag is overwritten, because the arm below may only react to a real
        // change.
        bool changes = parableEnabled != state;
        parableEnabled = state;
        if (!state)
        {
            stopUpdateCoroutine();
            Show(false);
        }
        else if (ActiveAndEnabled) StartRoutine(ref mainCoroutine, Follow());
        // Switching off doesn't ask for the view, which can have changed since the aim began.
        if (mainPlayerCamera != null && useHeadTrackCheckingLaunchDirection && (!state || mainPlayerCamera.is2_5ViewActive())) AimWithBody(state);
        if (changes) HoldArm(state);
    }

    IEnumerator<Wait> Follow()
    {
        while (true)
        {
            Draw();
            // Draw counts on this pace: it moves the texture and turns the mark by
            // Time.PhysicsStep.
            yield return Wait.PhysicsStep;
        }
    }

    void Draw()
    {
        if (shootPosition == null || mainCameraTransform == null)
        {
            Show(false);
            return;
        }
        startPosition = shootPosition.Position;
        Look();
        Show(rayColliding);
        if (!rayColliding) return;

        DrawArc();
        if (showTargetPositionIcon && targetPositionIcon != null) Mark();
    }

    void Look()
    {
        // The cursor's ray needs a camera that is neither free nor in the 2.5D view; in all other
        // cases the look goes straight ahead from mainCameraTransform.
        var ray = checkIfLockedCameraActive && mainPlayerCamera != null && !mainPlayerCamera.isCameraTypeFree() && !mainPlayerCamera.is2_5ViewActive()
            ? mainPlayerCamera.getCameraRaycastDirection() : new(mainCameraTransform.Position, mainCameraTransform.Forward);
        float length = raycastCheckingEnabled ? float.PositiveInfinity : maxDistanceWhenNoSurfaceFound;
        surfaceFound = Meets(ray.Origin, out hit);
        // When the look meets one's own collider, it is cast once more from .2 m behind that
        // point, and hit with its distance belongs to the second ray.
        if (surfaceFound && checkForPlayerCollider && playerCollider != null && hit.Collider == playerCollider)
            surfaceFound = Meets(hit.Point + ray.Direction * Past, out hit);

        rayColliding = surfaceFound || useMaxDistanceWhenNoSurfaceFound;
        if (!rayColliding) return;

        hitDistance = surfaceFound ? hit.Distance : maxDistanceWhenNoSurfaceFound;
        endPosition = surfaceFound ? hit.Point : ray.Origin + ray.Direction * maxDistanceWhenNoSurfaceFound;

        // nobody throws at what he looks through
        bool Meets(Vector3 from, out Hit found) => Physics.Ray(from, ray.Direction, out found, length, layer, triggers: false);
    }

    void DrawArc()
    {
        if (lineRenderer == null) return;

        // At least one piece, or the share below would divide by 0. With 10.7 there are 10 pieces
        // and 11 points, at shares 0, .1 and so on up to 1.
        int pieces = Math.Max((int)numberOfPoints, 1);
        lineRenderer.PointCount = pieces + 1;
        for (int i = 0; i <= pieces; i++) lineRenderer.Points[i] = PointAt((float)i / pieces);
        lineRenderer.StartWidth = lineRenderer.EndWidth = width;
        if (!animateTexture || lineRenderer.OwnMaterial is not { } material) return;

        currentAnimationOffset -= animationSpeed * Time.PhysicsStep * hitDistance * .05f;
        // The repeats grow with the distance, so that a long arc doesn't stretch the pattern: at
        // 10 m the scale is twice tillingOffset.
        material.TextureScale = new(tillingOffset * hitDistance * .2f, 1);
        material.TextureOffset = material.TextureOffset with { X = currentAnimationOffset };
        material.Color = textureColor;
    }

    /// <summary>A straight line that is lifted in its middle.</summary>
    Vector3 PointAt(float share)
    {
        // metres as far as which it rises by what gravity is
        const float steep = 65, level = .1f;
        var up = character == null ? Transform.Up : character.Transform.Up;
        var way = endPosition - startPosition;
        // The sine is 0 at both ends, so the arc still starts at the hand and ends at the target.
        // Over 13 m with a gravity of 9.81 the middle is lifted by 13 / 65 * 9.81, about 1.96 m.
        float bump = MathF.Sin(MathF.PI * share) * way.Length() / steep * Physics.Gravity.Length();
        float rises = Vector3.Dot(way, Transform.Up);
        var lift = up;
        if (MathF.Abs(rises) >= level)
        {
            var flat = way - up * rises;
            // Square to the flat way, and pointing down when the throw climbs, which is why it is
            // turned round below. For 4 m ahead and 3 m up it is 48 long and points down; turned
            // and normalized, it lifts the arc upward.
            var across = Vector3.Cross(Vector3.Cross(way, flat), flat);
            if (rises > 0) across = -across;
            // A throw straight up has no flat part, so across is 0 and has no direction; the line
            // then stays straight.
            lift = across.Length() > 1e-5f ? across.Normalized : default;
        }
        return startPosition + way * share + lift * bump;
    }

    void Mark()
    {
        // An arc that ends in the air has no surface to lie on, so it gets no mark.
        targetPositionIcon.Active = surfaceFound;
        if (!surfaceFound) return;

        var mark = targetPositionIcon.Transform;
        mark.Position = hit.Point + hit.Normal * Above;
        // Its new forward is made from its own right, so it lies flat on the surface but keeps its
        // heading, and the turn below adds up from step to step.
        mark.LookAt(mark.Position + Vector3.Cross(mark.Right, hit.Normal), hit.Normal);
        if (rotateTargetPositionIcon) mark.Turn(mark.Up, rotateTargetPositionIconSpeed * Time.PhysicsStep);
    }

    void Show(bool state)
    {
        if (lineRenderer != null) lineRenderer.Enabled = state;
        // Showing the line leaves the icon alone, because only Mark knows whether there is a
        // surface for it.
        if (!state && targetPositionIcon != null) targetPositionIcon.Active = false;
    }

    void AimWithBody(bool state)
    {
        if (checkBodyAimStateActive == state || character?.Get<playerComponentsManager>()?.mainHeadTrack is not { } head) return;

        // Set only once a head track is found, so a call that found none can be repeated, and the
        // original weight is restored only after it was changed.
        checkBodyAimStateActive = state;
        if (state) head.setCameraBodyWeightValue(headTrackBodyWeightOnAim);
        else head.setOriginalCameraBodyWeightValue();
        head.setHeadTrackActiveWhileAimingState(state);
        head.setCanUseHeadTrackOnLockedCameraActiveState(state);
    }

    void HoldArm(bool state)
    {
        if (!useHoldThrowArmAnimation || holdThrowMeleeWeaponAnimatorID == 0 || character?.Get<Animator>() is not { } animator) return;

        // In the middle of an action only the exit trigger is set; the ID and the bool stay as
        // they are.
        if (!state && Qorvel_Utils.isActionActiveOnCharacter(character))
        {
            animator.SetTrigger(setExitStateOnArmsTriggerName);
            return;
        }
        // A trigger stays set until a transition uses it, so one left from the last throw could
        // end this hold at once.
        if (state) animator.ResetTrigger(setExitStateOnArmsTriggerName);
        animator.SetInteger(holdThrowMeleeWeaponAnimatorName, state ? holdThrowMeleeWeaponAnimatorID : 0);
        animator.SetBool(actionActiveAnimatorName, state);
    }
}
