namespace Qorvel;

/// <summary>Lets a slider say how often the beam of a player's shield is thrown back.</summary>
public class setLaserRefractions : Behaviour
{
    public Label textValue;
    public string shieldAbilityName = "Shield";

    [RunTime] public playerShieldSystem currentPlayerShieldSystem;

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        var abilities = newPlayer?.Get<playerComponentsManager>()?.mainPlayerAbilitiesSystem;
        currentPlayerShieldSystem = abilities?.getAbilityByName(shieldAbilityName) as playerShieldSystem;
    }

    public void getSliderValue(Slider slider)
    {
        if (slider is null) return;

        currentPlayerShieldSystem?.setLaserRefractionLimit((int)slider.Value);
        if (textValue != null) textValue.Text = slider.Value.ToString("0");
    }
}
