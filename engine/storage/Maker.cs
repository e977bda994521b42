using System.Reflection;

namespace Engine;

/// <summary>What is kept beyond a run of the game stays good until the code that made it changes.</summary>
static class Maker
{
    /// <summary>A hash of that code's files, which the engine's project lists.</summary>
    public static string Named(string name) =>
        typeof(Maker).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(about => about.Key == name).Value;
}
