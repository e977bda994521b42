namespace Qorvel;

/// <summary>One slot of the things at hand.</summary>
public class inventoryQuickAccessSlotElement : Behaviour
{
    public quickAccessSlotInfo mainQuickAccessSlotInfo = new();

    /// <summary>What a slot is made of, and what is in it.</summary>
    public class quickAccessSlotInfo
    {
        public SceneObject slot;
        /// <summary>For clothes: the only kind that fits; "" for any.</summary>
        public string slotCategoryName = "";
        public Label amountText, iconNumberKeyText;
        public SceneObject amountTextContent;
        public Image slotIcon, rightSecondarySlotIcon, leftSecondarySlotIcon, backgroundImage;
        public SceneObject slotMainSingleContent, slotMainDualContent, currentlySelectedIcon;
        public Transform slotSelectedIconPosition;

        /// <summary>The object in it; "" while it is free.</summary>
        [RunTime] public string Name = "";
        [RunTime] public bool slotActive;
        [RunTime] public inventoryInfo inventoryInfoAssigned;
        /// <summary>It holds a pair of weapons.</summary>
        [RunTime] public bool secondarySlotActive;
        [RunTime] public string firstElementName = "", secondElementName = "";
    }
}
