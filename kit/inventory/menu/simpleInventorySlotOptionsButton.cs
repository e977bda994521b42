namespace Qorvel;

/// <summary>Marks a command in the menu: whoever presses it drags nothing.</summary>
public class simpleInventorySlotOptionsButton : Behaviour;
