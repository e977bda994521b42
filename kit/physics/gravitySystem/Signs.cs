/*
 * Keeps the outward effects of the power in flags and lets the update loops act on them.
 * rotateMeshPlayer and setHoverState only raise turning and hovering; OnPhysicsStep then calls
 * Tumble and Hover at each step until the flag falls. The arrow is judged anew in each frame by
 * checkGravityArrowState, once StartSigns has given it its first state. Colour fades run as a
 * routine, held in colorCoroutine.
 */
namespace Qorvel;

/// <summary>What shows that the power is at work: a tumbling body, its colour, an arrow, a cursor, a trembling view.</summary>
public partial class gravitySystem
{
    /// <summary>Tumbles whenever it falls fast; with the power at work it always does.</summary>
    public bool randomRotationOnAirEnabled;
    /// <summary>Of the tumbling body, in degrees a second.</summary>
    public float rotateAmount = 40;

    /// <summary>Shown while a direction is chosen.</summary>
    public SceneObject cursor;
    /// <summary>Stands upright in the world while the character doesn't.</summary>
    public SceneObject arrow;
    /// <summary>
    /// While true, the arrow starts hidden and goes away again as soon as it isn't needed. While
    /// false, checkGravityArrowState may still show it but doesn't hide it.
    /// </summary>
    public bool checkGravityArrowStateActive = true;

    public bool changeModelColor;
    public Renderer playerRenderer;
    /// <summary>One for each of its materials: takes the colour of the power.</summary>
    public List<bool> materialToChange = [];
    public Color powerColor;

    /// <summary>
    /// hoverSpeed is in radians a second, as it feeds a sine; hoverSmooth is the longest way in a
    /// second.
    /// </summary>
    public float hoverSpeed, hoverAmount, hoverSmooth;
    public bool cameraShakeCanBeUsed = true;

    [RunTime] public bool hovering;
    /// <summary>The visible body tumbles.</summary>
    [RunTime] public bool turning;
    [RunTime] public bool firstPersonView, gravityArrowCurrentlyActive, cameraShakeActive;

    Vector3 turnDirection;
    /// <summary>
    /// Null until the first fade reads them, and again after a change of mesh.
    /// </summary>
    Color[] ownColors;
    Routine colorCoroutine;

    /// <summary>A body that aims keeps still, unless the power has it put everything away.</summary>
    public bool canRotatePlayer() => stopAimModeWhenSearchingSurface || !AimsInThirdPerson;

    public void rotateMeshPlayer()
    {
        if (turning) return;

        turning = true;
        turnDirection = new(Chance.Range(-1, 1), Chance.Range(-1, 1), Chance.Range(-1, 1));
        // Three zeros would leave no direction to tumble in.
        if (turnDirection == Vector3.Zero) turnDirection = Vector3.UnitX;
    }

    public void setHoverState(bool state) => hovering = state;

    public void enableCameraShake()
    {
        if (!cameraShakeCanBeUsed || cameraShakeActive) return;

        cameraShakeActive = true;
        playerCameraManager?.startShakeCamera();
    }

    public void disableCameraShake()
    {
        if (!cameraShakeCanBeUsed || !cameraShakeActive) return;

        cameraShakeActive = false;
        playerCameraManager?.stopShakeCamera();
    }

    public void setCameraShakeCanBeUsedState(bool state)
    {
        // Has to come before the flag falls: disableCameraShake does nothing once the flag is
        // false, and the view would go on trembling.
        if (!state) disableCameraShake();
        cameraShakeCanBeUsed = state;
    }

    /// <summary>Fades to the colour of the power, or back.</summary>
    public void changeColor(bool state)
    {
        if (changeModelColor && playerRenderer != null) StartRoutine(ref colorCoroutine, Fade(state));
    }

    public void setMeshCharacter(SkinnedMeshRenderer currentMeshCharacter)
    {
        // Without its old colours forgotten, the next fade back would paint the new mesh like the
        // former one.
        if (currentMeshCharacter != null) (playerRenderer, ownColors) = (currentMeshCharacter, null);
    }

    public void changeCameraView(bool state)
    {
        firstPersonView = state;
        setGravityArrowState(!state);
    }

    public void setFirstPersonView(bool state) => firstPersonView = state;
    public void setGravityArrow(SceneObject newArrow) => arrow = newArrow;

    public void setGravityArrowState(bool state)
    {
        if (arrow == null) return;

        arrow.Active = gravityArrowCurrentlyActive = state;
    }

    public void checkGravityArrowState()
    {
        if (arrow == null) return;

        bool isNeeded = powerActivated || searchingSurface || !isUsingRegularGravity();
        // A hidden arrow is only switched on here; it is first turned in the next frame. In first
        // person it stays hidden even if needed.
        if (!gravityArrowCurrentlyActive)
        {
            if (isNeeded && !firstPersonView) setGravityArrowState(true);
            return;
        }

        var way = Transform.Position.WithY(0);
        if (way != Vector3.Zero) arrow.Transform.Rotation = Quaternion.Look(way);
        if (checkGravityArrowStateActive && !isNeeded) setGravityArrowState(false);
    }

    void StartSigns()
    {
        // Passing the state through the setter also brings gravityArrowCurrentlyActive in line
        // with what the scene shows.
        if (arrow != null) setGravityArrowState(arrow.Active && !checkGravityArrowStateActive);
    }

    void ShowCursor(bool state)
    {
        if (cursor != null && cursor.Active != state) cursor.Active = state;
    }

    bool AimsInThirdPerson => weaponsManager is { carryingWeaponInThirdPerson: true } || powers is { aimingInThirdPerson: true };

    void Tumble()
    {
        // With 40 degrees and a step of .02 seconds, the direction is scaled by .8 for each step.
        if (gravityCenter != null && (randomRotationOnAirEnabled || powerActivated)) gravityCenter.Turn(turnDirection * (rotateAmount * Time.FrameTime));
        if (!AimsInThirdPerson) return;

        // Aiming ends the tumble: the flag falls first, so that no later step turns the body
        // against the routine that sets it upright.
        turning = false;
        checkRotateCharacter(Vector3.Zero);
    }

    void Hover()
    {
        // Measured from where the body is now, not from a fixed height. With hoverAmount .1, the
        // sine at 1 and hoverSmooth 2, a step of .02 seconds moves it .04, not .1.
        var place = mainRigidbody.Position;
        mainRigidbody.Position = Vector3.MoveTowards(place, place + Transform.Up * (hoverAmount * MathF.Sin(Time.Now * hoverSpeed)),
            hoverSmooth * Time.FrameTime);
    }

    IEnumerator<Wait> Fade(bool toPower)
    {
        var materials = playerRenderer.OwnMaterials;
        // Read only once, so that a fade begun halfway through another doesn't take a mixed colour
        // for its own. White fills the place of a missing material and keeps the indexes in step.
        ownColors ??= Array.ConvertAll(materials, material => material == null ? Color.White : material.Color);
        // The loop below indexes the materials by the flags, so more flags than materials would
        // run past the end.
        if (materials.Length < materialToChange.Count) yield break;

        for (float share = 0; share < 1 && playerRenderer != null;)
        {
            // Lasts about a second and is quickest early on, since each blend starts from the
            // colour shown now: steps of .25 reach .25, .63, .91 and 1 of the way.
            share += Time.FrameTime;
            for (int i = 0; i < materialToChange.Count; i++)
                if (materialToChange[i] && materials[i] is { } material)
                    material.Color = Color.Lerp(material.Color, toPower ? powerColor : ownColors[i], share);
            yield return Wait.Frame;
        }
    }
}
