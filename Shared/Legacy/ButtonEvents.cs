using Quandrel.Runtime;

/// <summary>A button, or the C key, that boosts the player for as long as it is held.</summary>
public sealed class ButtonEvents : Component, IPointerDownHandler, IPointerUpHandler
{
    public bool touching;

    public void OnPointerDown(PointerEvent e) => Touch(true);

    public void OnPointerUp(PointerEvent e) => Touch(false);

    protected override void OnUpdate()
    {
        if (!touching) Boost(Input.IsHeld(Key.C));
    }

    private void Touch(bool isDown)
    {
        touching = isDown;
        Boost(isDown);
    }

    private static void Boost(bool isOn)
    {
        if (PlayerController.Exists(out var player)) player.boosting = isOn;
    }
}
