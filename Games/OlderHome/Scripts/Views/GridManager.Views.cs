namespace Home;

using Quandrel.Runtime;

/// <content>The two ways to see the home: behind the player who walks, or over a garden that is dragged about.</content>
public sealed partial class GridManager
{
    public bool freelookMode;
    public Character? character;
    public PlayerController? player;
    public Label? modeText;
    public SceneObject? buttonMoveObjects;
    public bool useFreelookCamera = true;

    /// <summary>This press has turned into a drag of the camera.</summary>
    public bool moveCamera;

    public void SetupJoystickMode() => freelookMode = false;

    public void SetupFreelookMode() => freelookMode = true;

    public void ButtonSwitchMode()
    {
        if (freelookMode) SetupJoystickMode();
        else SetupFreelookMode();
    }

    public void MoveCamera() { }

    private void BeginViews() { }

    private void KeepView() { }
}
