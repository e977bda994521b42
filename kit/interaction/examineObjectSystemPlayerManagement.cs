namespace Qorvel;

/// <summary>Whether a character is examining an object.</summary>
public class examineObjectSystemPlayerManagement : Behaviour;
