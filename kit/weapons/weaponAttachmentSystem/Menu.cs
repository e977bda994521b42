/*
 * Builds a menu of attachments for one weapon from templates of the character's display, sets its
 * icons against the weapon on the screen and answers its buttons. RefreshMenu is the way in: it
 * has BuildMenu clone the templates on first use, then brings icons and marks into line with the
 * flags of the places. PlaceIcons shows and positions what was built, and does nothing before
 * that. A pressed button is traced back to its place and attachment, passed to setAttachmentState,
 * and followed by another RefreshMenu.
 */
namespace Qorvel;

/// <remarks>What there is to choose from, beside the places where it goes.</remarks>
public partial class weaponAttachmentSystem
{
    /// <summary>The choices stand beside the weapon, and lines lead to their places.</summary>
    public bool useOffsetPanels;
    /// <summary>The length of a line's template is this share of one unit.</summary>
    public float UILinesScaleMultiplier = .1f;
    /// <summary>For those of a pair.</summary>
    public float dualWeaponOffsetScale = .5f;

    // those of the character that has the weapon
    [RunTime] public SceneObject weaponAttachmentsMenu, attachmentInfoGameObject, attachmentSlotGameObject, attachmentHoverInfoPanelGameObject;
    [RunTime] public Label attachmentHoverInfoText;
    [RunTime] public Camera weaponsCamera;

    [RunTime] public SceneObject currentWeaponAttachmentsMenu;

    bool isMenuBuilt => currentWeaponAttachmentsMenu != null;

    public void assignWeaponAttachmentUI()
    {
        // The components are looked for beside the weapons manager first and then on its
        // playerManager; if neither leads to a display, the fields below keep what they had.
        var character = weaponsManager == null ? null
            : weaponsManager.Get<playerComponentsManager>() ?? weaponsManager.playerManager?.Get<playerComponentsManager>();
        if (character?.getWeaponsAttachmentUIManager() is not { } parts) return;

        weaponAttachmentsMenu = parts.weaponAttachmentsMenu;
        attachmentInfoGameObject = parts.attachmentInfoGameObject;
        attachmentSlotGameObject = parts.attachmentSlotGameObject;
        attachmentHoverInfoPanelGameObject = parts.attachmentHoverInfoPanelGameObject;
        attachmentHoverInfoText = parts.attachmentHoverInfoText;
        weaponsCamera = parts.weaponsCamera;
    }

    void RefreshMenu()
    {
        if (!isMenuBuilt) BuildMenu();
        // Asked a second time because BuildMenu gives up without a menu when one of its three
        // templates is missing.
        if (!isMenuBuilt) return;

        foreach (var place in attachmentInfoList)
        {
            if (place.attachmentIconManager is not { } icon) continue;

            // The icon of a place is hidden when the place is disabled, and also when none of its
            // attachments is enabled, since there would be nothing to choose.
            if (icon.iconRectTransform != null)
                icon.iconRectTransform.SceneObject.Active = place.attachmentPlaceEnabled
                    && place.attachmentPlaceInfoList.Exists(static one => one.attachmentEnabled);
            foreach (var one in place.attachmentPlaceInfoList)
            {
                if (one.attachmentSlotManager?.slotButton is { } button) button.SceneObject.Active = one.attachmentEnabled;
                // The mark follows the choice, not the effect, so an attachment waiting for the
                // weapon to be drawn is marked too.
                Mark(one.attachmentSlotManager, one.attachmentActive);
            }
            Mark(icon.notAttachmentButton, !place.isTaken);
        }

        static void Mark(attachmentSlot slot, bool state)
        {
            if (slot?.attachmentSelectedIcon is { } mark) mark.Active = state;
        }
    }

    void BuildMenu()
    {
        // the display may have come after the weapon
        if (weaponAttachmentsMenu == null) assignWeaponAttachmentUI();
        if (weaponAttachmentsMenu == null || attachmentInfoGameObject == null || attachmentSlotGameObject == null) return;

        currentWeaponAttachmentsMenu = Add(weaponAttachmentsMenu, weaponAttachmentsMenu.Transform.Parent,
            $"Weapon Attachments Menu ({weaponSystem?.getWeaponSystemName()})");
        // Add makes its copies active, so the menu is hidden again here until PlaceIcons shows it.
        currentWeaponAttachmentsMenu.Active = false;
        for (int i = 0; i < attachmentInfoList.Count; i++)
        {
            var place = attachmentInfoList[i];
            var icon = place.attachmentIconManager = Add(attachmentInfoGameObject, currentWeaponAttachmentsMenu.Transform, $"Attachment Info ({place.Name})")
                .Get<attachmentIconInfo>()?.attachmentIconManager;
            if (icon is null) continue;

            icon.attachmentNameText?.Text = place.Name;
            icon.attachmentNumberText?.Text = $"{i + 1}";
            if (place.noAttachmentText != "") icon.notAttachmentButton?.attachmentNameText?.Text = place.noAttachmentText;
            if (icon.attachmentContent == null) continue;

            // One column more than there are attachments, for the button that leaves the place
            // empty: three attachments give four columns.
            if (icon.attachmentContent.SceneObject.Get<Grid>() is { } grid) grid.Columns = place.attachmentPlaceInfoList.Count + 1;
            // Disabled attachments get a slot as well, which RefreshMenu hides; a later pickup
            // then only has to show it, without building the menu again.
            foreach (var one in place.attachmentPlaceInfoList)
            {
                one.attachmentSlotManager = Add(attachmentSlotGameObject, icon.attachmentContent, $"Attachment Slot ({one.Name})")
                    .Get<attachmentSlotInfo>()?.attachmentSlotManager;
                one.attachmentSlotManager?.attachmentNameText?.Text = one.Name;
            }
        }

        // Name, scale and visibility are set on the copy alone, so the template can stay hidden
        // and serve for the next one.
        static SceneObject Add(SceneObject template, Transform parent, string name)
        {
            var made = template.Clone(parent);
            made.Name = name;
            made.Transform.LocalScale = Vector3.One;
            made.Active = true;
            return made;
        }
    }

    void RemoveMenu()
    {
        if (isMenuBuilt) currentWeaponAttachmentsMenu.Destroy();
        // Clearing the reference makes isMenuBuilt false, so the next RefreshMenu builds a new
        // menu from the templates assigned by then.
        currentWeaponAttachmentsMenu = null;
    }

    void HideMenu()
    {
        if (isMenuBuilt) currentWeaponAttachmentsMenu.Active = false;
    }

    /// <summary>Shows the menu where the weapon is now.</summary>
    void PlaceIcons()
    {
        if (!isMenuBuilt) return;

        currentWeaponAttachmentsMenu.Active = true;
        // keys and gamepads go on from there
        if (attachmentInfoList.Find(static place => place.attachmentPlaceEnabled)?.attachmentIconManager?.notAttachmentButton?.slotButton is { } first)
            first.Select();
        // The weapons camera counts only while the weapon is seen before the eyes and that camera
        // is known; otherwise the manager's main camera is used.
        var camera = seenBeforeEyes && weaponsCamera != null ? weaponsCamera : weaponsManager?.getMainCamera();
        var view = weaponsManager?.playerCameraManager;
        foreach (var place in attachmentInfoList)
        {
            if (place is not { attachmentPlaceEnabled: true, attachmentIconManager: { iconRectTransform: { } box } icon }) continue;

            box.Transform.LocalScale = new(usingDualWeapon ? dualWeaponOffsetScale : 1);
            var (dot, line) = (icon.attachmentPointTransform, icon.attachmentLineTransform);
            if (dot != null) dot.SceneObject.Active = useOffsetPanels;
            if (line != null) line.SceneObject.Active = useOffsetPanels;
            if (!useOffsetPanels)
            {
                // Without offset panels the icon sits on the place itself, and dot and line,
                // hidden above, need no position.
                ScreenPlace.Put(box, place.attachmentPlaceTransform, camera, view);
                continue;
            }

            // A weapon of a pair uses its own offset if one is set, and falls back to the common
            // one.
            ScreenPlace.Put(box, usingDualWeapon && place.dualWeaponOffsetAttachmentPlaceTransform != null ? place.dualWeaponOffsetAttachmentPlaceTransform
                : place.offsetAttachmentPlaceTransform, camera, view);
            if (dot?.SceneObject.Get<Pane>() is not { } point) continue;

            // it is measured as the box is, and belongs to that again
            dot.SetParent(box.Transform.Parent);
            ScreenPlace.Put(point, place.offsetAttachmentPointTransform, camera, view);
            dot.SetParent(box.Transform);
            // Draw reads the dot's LocalPosition, so this has to wait until the dot hangs from the
            // box again.
            if (line != null) Draw(line, dot);
        }
    }

    /// <summary>The line's template hangs down from where it begins.</summary>
    void Draw(Transform line, Transform dot)
    {
        // The angle is measured from straight down, the template's own direction, and the length
        // goes into the Y scale. With the default multiplier of .1, a way of (30, -40) is 50 long
        // and gives a scale of 5 and a turn of about 37 degrees; a way straight down gives no
        // turn.
        var way = dot.LocalPosition - line.LocalPosition;
        line.LocalRotation = Quaternion.Euler(0, 0, Vector3.SignedAngle(-Vector3.UnitY, way, Vector3.UnitZ));
        line.LocalScale = new(1, way.Length() * UILinesScaleMultiplier, 1);
    }

    /// <summary>To be called by the buttons of the menu.</summary>
    public void checkPressedAttachmentButton(Button button)
    {
        // A place without a built icon has a null button, which would equal a null argument below
        // and be taken for the pressed one.
        if (button == null) return;

        for (int i = 0; i < attachmentInfoList.Count; i++)
        {
            var place = attachmentInfoList[i];
            if (!place.attachmentPlaceEnabled) continue;

            if (place.attachmentIconManager?.notAttachmentButton?.slotButton == button)
            {
                // The selected index counts from 1, so 3 means list index 2. At 0 the place is
                // empty already, and no events or sound are wanted.
                if (place.currentAttachmentSelectedIndex > 0) setAttachmentState(false, i, place.currentAttachmentSelectedIndex - 1, "");
                RefreshMenu();
                return;
            }
            int index = place.attachmentPlaceInfoList.FindIndex(one => one.attachmentEnabled && one.attachmentSlotManager?.slotButton == button);
            if (index < 0) continue;

            var chosen = place.attachmentPlaceInfoList[index];
            // Pressing what is in force only refreshes the marks, so its events don't run twice.
            if (!chosen.currentlyActive) setAttachmentState(true, i, index, chosen.Name);
            RefreshMenu();
            return;
        }
    }
}
