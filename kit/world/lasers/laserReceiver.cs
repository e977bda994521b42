namespace Qorvel;

/// <summary>Switches something on as long as a beam of its colour reaches it.</summary>
public class laserReceiver : Behaviour
{
    /// <summary>Degrees a second.</summary>
    const float Spins = 100;

    public Color colorNeeded = Color.White;
    public SceneObject objectToConnect;
    /// <summary>Called on it with true or false.</summary>
    public string activeFunctionName = "";

    [RunTime] public bool connected;

    /// <summary>Shows the colour, and spins.</summary>
    SceneObject children;

    protected override void OnStart()
    {
        children = Transform.Children.Count > 0 ? Transform.Children[0].SceneObject : null;
        if (children?.Get<Renderer>() is { Material: { } material } shape) shape.Material = new(material) { Color = colorNeeded };
    }

    protected override void OnFrame()
    {
        if (connected) children?.Transform.Turn(Vector3.Up, Spins * Time.FrameTime);
    }

    /// <returns>Whether the colour is right.</returns>
    public bool laserConnected(Color color)
    {
        if (!Same(color, colorNeeded)) return false;

        Switch(true);
        return true;
    }

    public void laserDisconnected() => Switch(false);

    static bool Same(Color a, Color b) => Vector4.DistanceSquared(new(a.R, a.G, a.B, a.A), new(b.R, b.G, b.B, b.A)) < 1e-10f;

    void Switch(bool state)
    {
        connected = state;
        objectToConnect?.Send(activeFunctionName, state);
    }
}
