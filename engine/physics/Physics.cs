namespace Engine;

/// <summary>The world of bodies and colliders: steps and rules that hold for all. Casts are in the other files.</summary>
public static partial class Physics
{
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Lets two colliders pass through each other, until one of them goes.</summary>
    public static void Ignore(Collider a, Collider b, bool ignore = true) { }
    public static bool Ignores(Collider a, Collider b) => false;

    /// <summary>Lets everything on one layer pass through everything on another.</summary>
    public static void IgnoreLayers(int a, int b, bool ignore = true) { }
    public static bool IgnoresLayers(int a, int b) => false;

    internal static void Step(float seconds) { }

    internal static void Reset() { }
}
