namespace Qorvel;

public partial class closeCombatSystem
{
    /// <summary>Attacks that follow each other, and the name by which they are asked for.</summary>
    public class combatTypeInfo
    {
        public string Name = "";
        /// <summary>The way to fight that it belongs to.</summary>
        public int combatTypeID;
        /// <summary>For the air alone; others are for the ground.</summary>
        public bool attacksUsedOnAir;
        public List<combatAttackInfo> combatAttackInfoList = [];

        /// <summary>Seconds to rest after the last attack.</summary>
        public bool useDelayToStartAttackAfterFullCombo;
        public float delayToStartAttackAfterFullCombo;
        /// <summary>Another combo waits as long as the next attack of this one would.</summary>
        public bool useMinTimeToChangeCombo;
        public bool canChangeOfComboWhenPreviousNotComplete = true;
        /// <summary>Whoever presses too early isn't promised the next attack.</summary>
        public bool increaseAttackIndexOnlyOnAttackPerformedCorrectly;
        /// <summary>What hurts stands in front of the character, whichever limb strikes.</summary>
        public bool placeTriggerInFrontOfCharacter;

        [RunTime] public bool attackActive;
        /// <summary>How many attacks were asked for.</summary>
        [RunTime] public int currentAttackIndex;
        /// <summary>The attack that plays.</summary>
        [RunTime] public int comboCounter;
        /// <summary>Ends with the attack that plays, because somebody pressed too early.</summary>
        [RunTime] public bool resetingCombo;
        [RunTime] public float lastTimeFullCombo;
        [RunTime] public bool waitingToStartAttackActive;

        internal combatAttackInfo Current => comboCounter < combatAttackInfoList.Count ? combatAttackInfoList[comboCounter] : null;

        /// <summary>One fighter's own: several may have been given the same list.</summary>
        internal combatTypeInfo Own()
        {
            var own = (combatTypeInfo)MemberwiseClone();
            own.combatAttackInfoList = combatAttackInfoList.ConvertAll(attack => attack.Own());
            return own;
        }

        internal void Reset()
        {
            attackActive = resetingCombo = false;
            currentAttackIndex = comboCounter = 0;
            foreach (var attack in combatAttackInfoList) attack.playingNextAttack = false;
        }
    }
}
