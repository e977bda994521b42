namespace Engine;

static class Springs
{
    /// <summary>The force of a spring over a whole step; one too stiff for the step grows soft instead of bursting.</summary>
    /// <param name="ease">The speed that a push of 1 brings about.</param>
    public static float Pull(float stretch, float speed, float spring, float damper, float ease, float seconds) =>
        -(spring * (stretch + seconds * speed) + damper * speed) / (1 + seconds * ease * (damper + seconds * spring));
}
