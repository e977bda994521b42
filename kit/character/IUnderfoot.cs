namespace Qorvel;

/// <summary>Ground that notices who steps on it: characters stand a hair above the ground, so their bodies don't touch it.</summary>
public interface IUnderfoot
{
    void StepOn(playerController character);
}
