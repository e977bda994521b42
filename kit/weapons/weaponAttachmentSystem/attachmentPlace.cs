using Qorvel.Audio;

namespace Qorvel;

/// <remarks>What there is to choose from.</remarks>
public partial class weaponAttachmentSystem
{
    /// <summary>A spot on the weapon that takes one attachment at a time.</summary>
    public class attachmentPlace
    {
        public string Name = "";
        public bool attachmentPlaceEnabled = true;
        /// <summary>For the button that leaves it empty; the template's own, when empty.</summary>
        public string noAttachmentText = "";
        public List<attachmentInfo> attachmentPlaceInfoList = [];

        /// <summary>Where the menu shows it.</summary>
        public Transform attachmentPlaceTransform;
        /// <summary>Where the menu shows it beside the weapon, and to which point of the weapon a line leads from there.</summary>
        public Transform offsetAttachmentPlaceTransform, offsetAttachmentPointTransform;
        /// <summary>Instead of the former, for one of a pair.</summary>
        public Transform dualWeaponOffsetAttachmentPlaceTransform;

        /// <summary>Parts of the weapon that any of its attachments takes the place of.</summary>
        public List<SceneObject> objectToReplace = [];

        [RunTime] public attachmentIcon attachmentIconManager;
        /// <summary>Counted from 1; 0 for none.</summary>
        [RunTime] public int currentAttachmentSelectedIndex;

        internal bool isTaken => attachmentPlaceInfoList.Exists(static one => one.attachmentActive);
    }

    public class attachmentInfo
    {
        public string Name = "";
        /// <summary>The character has it for this weapon.</summary>
        public bool attachmentEnabled = true;
        /// <summary>It is the one that was chosen for its place.</summary>
        public bool attachmentActive;
        /// <summary>Its effects are in force.</summary>
        [RunTime] public bool currentlyActive;

        /// <summary>It has a display of its own, and fires by itself if there is a <see cref="Qorvel.weaponSystem"/> on it.</summary>
        public bool attachmentUseHUD;
        /// <summary>Only in the hands it does anything.</summary>
        public bool onlyEnabledWhileCarrying;
        /// <summary>What is seen of it on the weapon.</summary>
        public SceneObject attachmentGameObject;

        public EventList activateEvent = new(), deactivateEvent = new();
        public bool useEventOnPress, useEventOnPressDown, useEventOnPressUp;
        public EventList eventOnPress = new(), eventOnPressDown = new(), eventOnPressUp = new();
        /// <summary>The left hand finds another grip.</summary>
        public bool useEventHandPosition;
        public EventList activateEventHandPosition = new(), deactivateEventHandPosition = new();

        public Sound selectAttachmentSound;
        public AudioElement selectAttachmentAudioElement = new();

        public bool useAttachmentHoverInfo;
        public string attachmentHoverInfo = "";

        [RunTime] public attachmentSlot attachmentSlotManager;
    }
}
