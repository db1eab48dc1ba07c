namespace Quandrel.OlderHome;

using Quandrel.Application.Content;
using Quandrel.Runtime;

/// <summary>Shows a toy's name while the pointer is over it, or the arrow keys have come to it.</summary>
internal sealed class NameUnderPointer : Component, IPointerEnterHandler, IPointerExitHandler
{
    private const float PerSecond = 16, Faintest = .02f, Small = .7f;

    private readonly CanvasGroup group = new() { Alpha = 0 };
    private bool isBelow;

    public required SceneObject Board { get; init; }
    public required Button Button { get; init; }
    public required CardKeys Keys { get; init; }

    public void OnPointerEnter(PointerEvent e) => isBelow = true;

    public void OnPointerExit(PointerEvent e) => isBelow = false;

    protected override void OnCreated() => Board.Add(group);

    protected override void OnDisabled() => (isBelow, group.Alpha) = (false, 0);

    protected override void OnUpdate()
    {
        group.Alpha = group.Alpha.Nearing(isBelow || Keys.Chosen == Button ? 1 : 0, PerSecond);
        if (group.Alpha < Faintest) group.Alpha = 0;
        Board.Transform.LocalScale = new(float.Lerp(Small, 1, group.Alpha));
    }
}
