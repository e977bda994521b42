namespace Qorvel;

public partial class playerStatsSystem
{
    /// <summary>One stat, and who hears of it.</summary>
    public class statInfo
    {
        public string Name = "";
        /// <summary>Otherwise it is a flag.</summary>
        public bool statIsAmount = true;
        public float currentValue;
        public bool currentBoolState;

        public bool useMaxAmount;
        public float maxAmount;
        /// <summary>Another stat's value is the limit.</summary>
        public bool useOtherStatAsMaxAmount;
        public string otherStatAsMaxAmountName = "";

        /// <summary>At the beginning its owner takes this value; otherwise he sets one of his own.</summary>
        public bool initializeStatWithThisValue = true;
        public EventList<float> eventToInitializeStat = new();
        public EventList<bool> eventToInitializeBoolStat = new();
        public EventList eventToInitializeStatOnComponent = new();
        public EventList eventToInitializeBoolStatOnComponent = new();

        public EventList<float> eventToIncreaseStat = new();
        public EventList<float> eventToUseStat = new();
        public EventList<float> eventToAddAmount = new();
        public EventList<bool> eventToActivateBoolStat = new();

        /// <summary>A receiver that hears of all this in place of the events.</summary>
        public bool useCustomStatTypeForEvents;
        public statType customStatType;

        /// <summary>Pass the stat's place and its new value to an owner who must not answer.</summary>
        public bool useEventToSendValueOnUpdateStat;
        public EventList<int, float> eventToSendValueOnUpdateStat = new();
        public bool useEventToSendValueOnUpdateStatExternally;
        public EventList<int, float> eventToSendValueOnUpdateStatExternally = new();

        /// <summary>How much of the value was only lent, and is not saved.</summary>
        [RunTime] public float extraCurrentValue;

        statType Receiver => customStatType == null ? null : customStatType;

        internal void Begin()
        {
            if (useCustomStatTypeForEvents)
            {
                if (initializeStatWithThisValue && statIsAmount) Receiver?.eventToInitializeStat(currentValue);
                else if (initializeStatWithThisValue) Receiver?.eventToInitializeBoolStat(currentBoolState);
                else if (statIsAmount) Receiver?.eventToInitializeStatOnComponent();
                else Receiver?.eventToInitializeBoolStatOnComponent();
            }
            else
            {
                if (initializeStatWithThisValue && statIsAmount) eventToInitializeStat.Call(currentValue);
                else if (initializeStatWithThisValue) eventToInitializeBoolStat.Call(currentBoolState);
                else if (statIsAmount) eventToInitializeStatOnComponent.Call();
                else eventToInitializeBoolStatOnComponent.Call();
            }
        }

        internal void TellIncrease(float by)
        {
            if (useCustomStatTypeForEvents) Receiver?.eventToIncreaseStat(by);
            else eventToIncreaseStat.Call(by);
        }

        internal void TellUse(float amount)
        {
            if (useCustomStatTypeForEvents) Receiver?.eventToUseStat(amount);
            else eventToUseStat.Call(amount);
        }

        internal void TellAddition(float amount)
        {
            if (useCustomStatTypeForEvents) Receiver?.eventToAddAmount(amount);
            else eventToAddAmount.Call(amount);
        }

        internal void TellFlag()
        {
            if (useCustomStatTypeForEvents) Receiver?.eventToActivateBoolStat(currentBoolState);
            else eventToActivateBoolStat.Call(currentBoolState);
        }
    }
}
