namespace HollowHunt;

/// <summary>Whoever sees it last has the wall before him in which it stands, wherever that is.</summary>
sealed class OwnWall : Behaviour
{
    public Guise guise;

    /// <summary>How far up it may look until what it lies on is a floor.</summary>
    const float Lies = .5f;

    readonly SceneObject wall = Soaked.Wall();

    protected override void OnStart()
    {
        SceneObject.Add(wall);
        wall.Active = false;
    }

    protected override void OnAfterFrame() => wall.Active = guise.IsShown && MathF.Abs(Transform.Forward.Y) < Lies;
}
