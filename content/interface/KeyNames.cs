namespace HollowHunt;

/// <summary>What everybody asks for by name: the keys of whoever is on foot, and those that open a page.</summary>
/// <remarks>The words on a key are its name. Players' own keys are stored by it too, so an action with other words tells its former ones.</remarks>
public static class KeyNames
{
    /// <summary>Pages in the menu of keys.</summary>
    public const string WalkingPage = "Walking", HandsPage = "Hands", LookingPage = "Looking", MenusPage = "Menus";

    public const string Forward = "Walk Forward", Left = "Walk Left", Back = "Walk Back", Right = "Walk Right",
        Run = "Run", Crouch = "Crouch", Jump = "Jump";

    /// <summary>Those that walk, as they lie on a keyboard.</summary>
    public static readonly string[] Ways = [Forward, Left, Back, Right];

    public const string Use = "Use", Flashlight = "Flashlight", LeanLeft = "Lean Left", LeanRight = "Lean Right", LookBack = "Look Back",
        TurnRound = "Turn Round", ChangeView = "Change View";

    public const string Pause = "Pause", NextPage = "Next page", PreviousPage = "Previous page";

    /// <summary>They open what lies in the row of pages.</summary>
    public const string Bag = "Bag", Map = "Open or close the map", Missions = "Missions", Skills = "Skills", Crafting = "Make something";
}
