namespace HollowHunt;

/// <summary>Swings open for whoever gets in or out, and shuts behind him.</summary>
public class CarDoor : Behaviour
{
    /// <summary>Degrees, and degrees a second.</summary>
    const float Widest = 64, Swings = 170;

    /// <summary>Seconds that somebody needs.</summary>
    const float Open = 1.45f;

    /// <summary>Its hinges are to the left of whoever sits inside.</summary>
    public bool isLeft;

    readonly SoundSource sound = new() { NearDistance = 3 };
    Transform hinges;
    float angle, opened = float.NegativeInfinity;

    protected override void OnCreate()
    {
        hinges = Transform.Parent;
        SceneObject.Add(sound);
    }

    public void LetThrough() => opened = Time.Now;

    protected override void OnFrame()
    {
        // torn off
        if (Transform.Parent != hinges) Enabled = false;
        float goal = Time.Now < opened + Open ? Widest : 0;
        if (angle == goal || !Enabled) return;

        angle = Maths.MoveTowards(angle, goal, Swings * Time.FrameTime);
        Transform.LocalAngles = new(0, isLeft ? angle : -angle, 0);
        if (angle == 0) sound.PlayOnce(Motors.Door);
    }
}
