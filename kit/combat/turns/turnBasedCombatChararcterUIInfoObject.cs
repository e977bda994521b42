/*
 * Keeps the parts of one fighter's bar together, so that the panel can fill a fresh copy or reuse
 * an old one without searching for labels and sliders.
 */
namespace Qorvel;

/// <summary>The bar of a fighter, with a line for each stat.</summary>
public class turnBasedCombatChararcterUIInfoObject : Behaviour
{
    public turnBasedCombatChararcterUIInfo mainTurnBasedCombatChararcterUIInfo = new();

    public class turnBasedCombatChararcterUIInfo
    {
        public string Name = "";
        public int ID;
        public SceneObject characterUIGameObject;
        [RunTime] public SceneObject characterUIOwner;
        public Label characterNameText;
        public List<turnBasedCombatStatUIInfo> turnBasedCombatStatUIInfoList = [];
    }

    public class turnBasedCombatStatUIInfo
    {
        public string Name = "";
        [RunTime] public bool statAssigned;
        public bool useStatNameText;
        public Label statNameText;
        public bool useStatAmountText;
        public Label statAmountText;
        public Slider statSlider;
        public SceneObject statObject;
    }
}
