namespace Qorvel;

/// <summary>A character's money.</summary>
public class currencySystem : Behaviour
{
    public float getCurrentMoneyAmount() => 0;
    public void increaseTotalMoneyAmount(float extraValue) { }
    public void increaseTotalMoneyAmount(float extraValue, float changeSpeed) { }
}
