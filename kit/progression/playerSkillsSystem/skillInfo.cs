/*
 * Keeps what a character has bought of each skill, and passes the configured values on through
 * events. Buy makes the first purchase and, with useSkillLevel, each further call buys one entry
 * of skillLevelInfoList until skillComplete is set. skillActive, skillComplete and
 * currentSkillLevel together decide what Next, Owned and Price answer. Begin reports the present
 * state through the initialize events, and Lose takes the skill away but keeps the count of its
 * levels.
 */
namespace Qorvel;

public partial class playerSkillsSystem
{
    public class skillCategoryInfo
    {
        public string Name = "";
        public List<skillInfo> skillInfoList = [];
    }

    /// <summary>One skill: its price, what it gives, and how far the character has come.</summary>
    public class skillInfo
    {
        public string Name = "", skillDescription = "";
        public bool skillEnabled = true;
        public int neededSkillPoints = 1;
        /// <summary>It can be bought, it was bought, and there is no more to buy.</summary>
        public bool skillUnlocked, skillActive, skillComplete;

        public bool useFloatValue;
        public float currentValue, valueToConfigure;
        public EventList<float> eventToInitializeSkill = new(), eventToIncreaseSkill = new();
        public bool useBoolValue;
        public bool currentBoolState, boolStateToConfigure;
        public EventList<bool> eventToInitializeBoolSkill = new(), eventToActivateBoolSkill = new();
        public bool useTwoEventsForActiveAndNotActive;
        public EventList eventToInitializeSkillActive = new(), eventToInitializeSkillNotActive = new();

        /// <summary>It is bought first, and then level by level.</summary>
        public bool useSkillLevel;
        /// <summary>The one that is next; the last one, when there is no more to buy.</summary>
        public int currentSkillLevel;
        /// <summary>
        /// Bought in list order; each step takes its price and its values from its own entry.
        /// </summary>
        public List<skillLevelInfo> skillLevelInfoList = [];

        internal skillLevelInfo Next => useSkillLevel && skillActive && !skillComplete ? skillLevelInfoList.ElementAtOrDefault(currentSkillLevel) : null;
        /// <summary>The best level that he has, if he has any.</summary>
        internal skillLevelInfo Owned => !useSkillLevel || !skillActive ? null
            : skillLevelInfoList.ElementAtOrDefault(skillComplete ? skillLevelInfoList.Count - 1 : currentSkillLevel - 1);

        /// <summary>What the next purchase costs.</summary>
        public int Price => skillComplete ? 0 : Next?.neededSkillPoints ?? neededSkillPoints;

        /// <summary>
        /// Three levels take four calls: the first buys the skill and leaves currentSkillLevel at
        /// 0, the next two move it to 1 and 2, and the fourth sets skillComplete and leaves it at
        /// 2. Points aren't checked here, and the caller must not call it once skillComplete is
        /// set.
        /// </summary>
        internal void Buy()
        {
            if (Next is { } level)
            {
                // Tested before the index moves, so that it stops on the last entry instead of
                // running past the list.
                skillComplete = currentSkillLevel == skillLevelInfoList.Count - 1;
                if (!skillComplete) currentSkillLevel++;
                level.Tell(level.eventToIncreaseSkill, level.eventToActivateBoolSkill);
                return;
            }
            (skillActive, skillUnlocked) = (true, true);
            // After Lose the count can already equal the list's, as 3 of 3; the skill is then
            // complete again at once, and the index goes back to 2.
            skillComplete = !useSkillLevel || currentSkillLevel >= skillLevelInfoList.Count;
            if (skillComplete) currentSkillLevel = Math.Max(0, skillLevelInfoList.Count - 1);
            if (useFloatValue)
            {
                currentValue = valueToConfigure;
                eventToIncreaseSkill.Call(currentValue);
            }
            if (useBoolValue)
            {
                currentBoolState = boolStateToConfigure;
                eventToActivateBoolSkill.Call(currentBoolState);
            }
            // Nothing is told at level 0, where Owned looks up -1 and gets null; a skill regained
            // with two levels tells the second one's values.
            Owned?.Tell(Owned.eventToIncreaseSkill, Owned.eventToActivateBoolSkill);
        }

        internal void Lose()
        {
            // the levels that he has bought are his
            if (skillComplete) currentSkillLevel = skillLevelInfoList.Count;
            // skillUnlocked stays as it was, and no event is called.
            skillActive = skillComplete = false;
            if (useFloatValue) currentValue = 0;
            if (useBoolValue) currentBoolState = !boolStateToConfigure;
        }

        internal void Begin()
        {
            if (useFloatValue) eventToInitializeSkill.Call(currentValue);
            if (useBoolValue)
            {
                if (!useTwoEventsForActiveAndNotActive) eventToInitializeBoolSkill.Call(currentBoolState);
                else (currentBoolState ? eventToInitializeSkillActive : eventToInitializeSkillNotActive).Call();
            }
            Owned?.Tell(Owned.eventToInitializeSkill, Owned.eventToInitializeBoolSkill);
        }
    }

    public class skillLevelInfo
    {
        public string skillLevelDescription = "";
        public int neededSkillPoints = 1;
        public bool useFloatValue;
        public float currentValue;
        public EventList<float> eventToInitializeSkill = new(), eventToIncreaseSkill = new();
        public bool useBoolValue;
        public bool currentBoolState;
        public EventList<bool> eventToInitializeBoolSkill = new(), eventToActivateBoolSkill = new();

        /// <summary>
        /// Buy passes the increase events and Begin the initialize events, so both send the same
        /// configured values.
        /// </summary>
        internal void Tell(EventList<float> value, EventList<bool> state)
        {
            if (useFloatValue) value.Call(currentValue);
            if (useBoolValue) state.Call(currentBoolState);
        }
    }
}
