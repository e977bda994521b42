namespace Qorvel;

/// <summary>Passes a beam on in its own colour.</summary>
public class refractionCube : Behaviour
{
    public Color refractionCubeColor = Color.White;
    /// <summary>Its own emitter, switched off at first; its first child when empty.</summary>
    public SceneObject cubeLaserDeviceGameObject;

    [RunTime] public bool refractingLaser;

    protected override void OnStart()
    {
        if (cubeLaserDeviceGameObject == null && Transform.Children.Count > 0) cubeLaserDeviceGameObject = Transform.Children[0].SceneObject;
        if (Get<Renderer>() is { Material: { } material } shape) shape.Material = new(material) { Color = refractionCubeColor };
    }

    public void setRefractingLaserState(bool state) => refractingLaser = state;
    public bool isRefracting() => refractingLaser;
}
