namespace Qorvel;

/// <summary>Gives characters on these stairs other step heights than they are used to.</summary>
public class stairAdherenceSystem : Behaviour
{
    public bool modifyStairsValuesOnPlayer = true;
    public float stairsMinValue = .08f;
    public float stairsMaxValue = .25f;
    /// <summary>Metres a second by which the body is drawn to the steps.</summary>
    public float stairsGroundAdherence = 6.5f;

    public void setStairsValuesOnPlayer(playerController newPlayerController) =>
        newPlayerController?.setStairsValues(stairsMinValue, stairsMaxValue, stairsGroundAdherence);
}
