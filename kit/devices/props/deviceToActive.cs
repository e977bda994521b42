namespace Qorvel;

/// <summary>A machine with parts that spin while it is on.</summary>
public class deviceToActive : Behaviour
{
    const float DegreesASecond = 200;

    public SceneObject[] centers = [];
    public bool activate;

    protected override void OnFrame()
    {
        if (!activate) return;

        foreach (var center in centers) center.Transform.LocalRotation *= Quaternion.Euler(0, DegreesASecond * Time.FrameTime, 0);
    }

    public void changeStateMachine(bool state) => activate = state;
}
