namespace Qorvel;

/// <summary>The steps of a character: their sound, their prints and the noise that others hear.</summary>
public class footStepManager : Behaviour
{
    public bool delayToNewStateActive;

    public void setFootStepState(string stateName) { }
    public void changeFootStespType(bool state) { }
    public void enableOrDisableFootSteps(bool state) { }
    public void enableOrDisableFootStepsWithDelay(bool state, float delayAmount) { }
    public void enableOrDisableFootStepsComponents(bool state) { }
}
