/// <summary>The place of a simple chase: where its runners run to.</summary>
public class Level : Behaviour
{
    public List<Transform> wayPoints = [];

    public static Level Instance;

    [RunTime] public List<PlayerBase> players = [];

    protected override void OnCreate() => Instance = this;
    protected override void OnStart() => players = Scenes.FindAll<PlayerBase>();
}
