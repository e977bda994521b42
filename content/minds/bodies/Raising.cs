namespace HollowHunt;

/// <summary>Looks up into the eyes of whoever stands before it.</summary>
public sealed class Raising : Bearing
{
    public Raises form;

    protected override void Take()
    {
        foreach (var (bone, up) in form.Lifts) Turn(bone, turn => turn * Quaternion.Euler(-up * Meets, 0, 0));
        LookUp();
    }
}
