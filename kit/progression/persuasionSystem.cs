/*
 * Holds persuasion as a whole number that the stat's events set, raise or lower. Each cast drops
 * the fraction first, so adding 2.9 adds 2.
 */
namespace Qorvel;

/// <summary>How well a character persuades others.</summary>
public class persuasionSystem : statType
{
    public int currentPersuasionAmount;

    public override void eventToInitializeStat(float newValue) => currentPersuasionAmount = (int)newValue;
    public override void eventToIncreaseStat(float newValue) => currentPersuasionAmount += (int)newValue;
    public override void eventToUseStat(float newValue) => currentPersuasionAmount -= (int)newValue;
    public override void eventToAddAmount(float newValue) => currentPersuasionAmount += (int)newValue;
}
