/*
 * Shows the marks for what can be taken, as the finding code asks for them. Outline and weight
 * panel are switched when the candidate or the focus changes, whereas PlaceIcon runs with every
 * ChooseCandidate and moves the icon along. currentOutlineObjectSystem remembers the single
 * outline that is lit, so checkIfSetOriginalShaderToPreviousObjectToGrabFound must run before
 * another thing is marked. Screen parts that aren't set are skipped.
 */
namespace Qorvel;

/// <summary>How the player sees what he can take: an outline, a cursor, its weight, and an icon with the key.</summary>
public partial class grabObjects
{
    public bool useCursor = true;
    public SceneObject cursor, foundObjectToGrabCursor, grabbedObjectCursor;
    public Pane cursorRectTransform;

    public bool useObjectToGrabFoundShader;
    public Shader objectToGrabFoundShader;
    public float shaderOutlineWidth;
    public Color shaderOutlineColor;

    public bool showGrabObjectIconEnabled;
    public SceneObject grabObjectIcon;
    public Pane iconRectTransform;
    public Label keyText;
    /// <summary>Shown instead of the key to those who touch the screen.</summary>
    public SceneObject touchButtonIcon;
    /// <summary>
    /// Handed to LabelOf to get the key's label, so it has to match an action that playerInput
    /// knows.
    /// </summary>
    public string grabObjectActionName = "Grab Object";
    // around the key
    public string extraTextStartActionKey = "[", extraTextEndActionKey = "]";

    public bool showCurrentObjectWeight;
    public SceneObject weightPanel;
    public Label currentObjectWeightText;
    public Color regularWeightTextColor = Color.White, tooHeavyWeightTextColor = Color.White;

    [RunTime] public bool grabObjectIconActive, weigthPanelActive;
    [RunTime] public float currentObjectWeight;

    outlineObjectSystem currentOutlineObjectSystem;

    public void setUseObjectToGrabFoundShaderState(bool state) => useObjectToGrabFoundShader = state;

    public void checkIfSetNewShaderToObjectToGrabFound(SceneObject objectToCheck)
    {
        if (!useObjectToGrabFoundShader) return;

        // Overwritten even when the thing has no outlineObjectSystem; then there is nothing to
        // take back later.
        currentOutlineObjectSystem = objectToCheck.GetBelow<outlineObjectSystem>();
        currentOutlineObjectSystem?.setOutlineState(true, objectToGrabFoundShader, shaderOutlineWidth, shaderOutlineColor, playerControllerManager);
    }

    public void checkIfSetOriginalShaderToPreviousObjectToGrabFound()
    {
        if (!useObjectToGrabFoundShader || currentOutlineObjectSystem == null) return;

        // what the same player could use keeps its line
        if (usingDevicesManager == null || !usingDevicesManager.isCurrentDeviceToUseFound(currentOutlineObjectSystem.getMeshParent()))
            currentOutlineObjectSystem.setOutlineState(false, null, 0, Color.White, playerControllerManager);
        // Forgotten even if the line stays lit, so a second call does nothing.
        currentOutlineObjectSystem = null;
    }

    public void enableOrDisableGeneralCursor(bool state)
    {
        if (useCursor) cursor?.Active = state;
    }

    public void enableOrDisableGeneralCursorFromExternalComponent(bool state) => enableOrDisableGeneralCursor(state);
    public void enableOrDisableFoundObjectToGrabCursor(bool state) => foundObjectToGrabCursor?.Active = state;

    /// <summary>Off, the cursor returns to the middle.</summary>
    public void enableOrDisableGrabObjectCursor(bool value)
    {
        // Switches no cursor on or off; true has no effect.
        if (!value && cursorRectTransform != null) cursorRectTransform.Transform.LocalPosition = Vector3.Zero;
    }

    public void enableOrDisableIconButton(bool state)
    {
        if (grabObjectIcon == null) return;

        grabObjectIcon?.Active = state;
        grabObjectIconActive = state;
    }

    public void setKeyText(bool state)
    {
        if (keyText == null) return;

        bool touches = playerInput != null && playerInput.isUsingTouchControls();
        touchButtonIcon?.Active = touches;
        keyText.SceneObject?.Active = !touches;
        // With the label E and the default brackets this gives [E]; without playerInput, or with
        // state false, the text is empty.
        keyText.Text = state && playerInput != null
            ? extraTextStartActionKey + playerInput.LabelOf(grabObjectActionName) + extraTextEndActionKey : "";
    }

    public void checkObjectWeight(SceneObject objectToCheck)
    {
        if (!showCurrentObjectWeight) return;

        // No thing or no grabObjectProperties counts as weight 0, which hides the panel instead of
        // showing 0 kg.
        currentObjectWeight = objectToCheck?.Get<grabObjectProperties>()?.getObjectWeight() ?? 0;
        if (currentObjectWeight <= 0)
        {
            checkDisableWeightPanel();
            return;
        }
        weightPanel?.Active = true;
        weigthPanelActive = true;
        if (currentObjectWeightText == null) return;

        // Invariant, so that 12.5 is written with a point whatever language the system uses.
        currentObjectWeightText.Text = FormattableString.Invariant($"{currentObjectWeight} kg");
        // A weight equal to strengthAmount isn't too heavy: with a strength of 40, 40 is regular
        // and 40.5 too heavy.
        currentObjectWeightText.Color = strengthAmount < currentObjectWeight ? tooHeavyWeightTextColor : regularWeightTextColor;
    }

    public void checkDisableWeightPanel()
    {
        if (useInfiniteStrength || !showCurrentObjectWeight) return;

        weightPanel?.Active = false;
        weigthPanelActive = false;
    }

    void PlaceIcon()
    {
        bool shown = false;
        if (showGrabObjectIconEnabled && currentPhysicsObjectElement != null && mainCamera != null)
        {
            var point = currentPhysicsObjectElement.Transform.Position;
            var seen = mainCamera.WorldToViewport(point);
            // Within the screen X and Y lie between 0 and 1. Z above 0 means in front of the
            // camera; without that test things behind it could get an icon.
            shown = seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
            if (shown && playerCameraManager is { usingScreenSpaceCamera: true })
            {
                // The middle of the view becomes zero: seen at (.75, .5) on a canvas of 1000 by
                // 600, the icon goes to (250, 0).
                if (iconRectTransform != null)
                    iconRectTransform.AnchoredPosition = (new Vector2(seen.X, seen.Y) - new Vector2(.5f)) * playerCameraManager.mainCanvasSizeDelta;
            }
            else if (shown && grabObjectIcon != null) grabObjectIcon.Transform.Position = mainCamera.WorldToScreen(point) with { Z = 0 };
        }
        // Only on a change, since the place was already set above.
        if (shown != grabObjectIconActive) enableOrDisableIconButton(shown);
    }

    void FollowLockedCursor()
    {
        // HasFreeCamera is true without a playerCameraManager, so past that test the manager is
        // there.
        if (aiming && !HasFreeCamera && cursorRectTransform != null && playerCameraManager.currentLockedCameraCursor is { } locked)
            cursorRectTransform.Transform.Position = locked.Transform.Position;
    }
}
