namespace Qorvel;

/// <summary>Whether a character hides in a locker, under a bed or in a place like these.</summary>
public class hideCharacterFixedPlaceSystemPlayerManagement : Behaviour;
