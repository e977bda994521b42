namespace Qorvel;

/// <summary>A rail that carries vehicles.</summary>
public class hoverBoardWayPoints : Behaviour;
