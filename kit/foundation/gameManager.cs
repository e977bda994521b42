/*
 * Holds the game manager's switch for touch controls.
 */
namespace Qorvel;

public class gameManager : Behaviour { public bool useTouchControls; }
