namespace Qorvel;

public class playerCharactersManager : Behaviour;
