namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>On a key that is seldom wanted: what it does stands over it while the pointer is there, and for a moment after a press.</summary>
internal sealed class TellsWhenAsked : Component, IPointerEnterHandler, IPointerExitHandler
{
    private const float Reading = 2.5f;

    private bool isAsked;
    private float until;

    public required Label Text { get; init; }
    public required Button Key { get; init; }

    public void OnPointerEnter(PointerEvent e) => isAsked = true;

    public void OnPointerExit(PointerEvent e) => isAsked = false;

    protected override void OnCreated()
    {
        Text.Alpha = 0;
        Key.Clicked += () => until = Clock.Time + Reading;
    }

    protected override void OnUpdate() => Text.Alpha = Text.Alpha.Blinking(isAsked || Clock.Time < until);
}
