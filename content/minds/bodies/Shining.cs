namespace HollowHunt;

/// <summary>Its lamp goes out when it takes somebody for gone, and burns again once it has turned away from him.</summary>
public sealed class Shining : Bearing
{
    /// <summary>Seconds in which it goes out and comes on again.</summary>
    const float Fades = .25f;

    /// <summary>Degrees from straight ahead from which on its lamp would shine past him.</summary>
    const float Aside = 60;

    /// <summary>Metres from which on its lamp wouldn't reach him.</summary>
    const float Far = 13;

    Light lamp;
    float full, burns = 1;

    protected override void Begin()
    {
        lamp = SceneObject.GetBelow<Light>();
        full = lamp.Intensity;
    }

    protected override void Take()
    {
        bool isOut = Mind.Now is Misses && Mind.Distance < Far && Mind.See(Mind.Player.SceneObject).Aside < Aside;
        burns = Maths.MoveTowards(burns, isOut ? 0 : 1, Time.FrameTime / Fades);
        lamp.Intensity = full * burns;
    }
}
