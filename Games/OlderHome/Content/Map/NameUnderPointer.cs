namespace Quandrel.OlderHome;

using Quandrel.Application.Content;
using Quandrel.Runtime;

/// <summary>
/// Shows a toy's name while the pointer is over it, or the arrow keys have come to it. Meanwhile the toys introduce themselves one after another.
/// </summary>
internal sealed class NameUnderPointer : Component, IPointerEnterHandler, IPointerExitHandler
{
    private const float PerSecond = 16, Faintest = .02f, Small = .7f, Introduction = 1.7f;

    private readonly CanvasGroup group = new() { Alpha = 0 };
    private CardKeys keys = null!;
    private Button button = null!;
    private bool isBelow;

    public required SceneObject Board { get; init; }

    private bool IsItsTurn => (int)(Clock.Time / Introduction) % keys.Object.Children.Count == Object.Parent!.SiblingIndex;

    public void OnPointerEnter(PointerEvent e) => isBelow = true;

    public void OnPointerExit(PointerEvent e) => isBelow = false;

    protected override void OnCreated()
    {
        Board.Add(group);
        (keys, button) = (Object.GetInParents<CardKeys>()!, Object.Require<Button>());
    }

    protected override void OnDisabled() => (isBelow, group.Alpha) = (false, 0);

    protected override void OnUpdate()
    {
        group.Alpha = group.Alpha.Nearing(isBelow || keys.Chosen == button || IsItsTurn ? 1 : 0, PerSecond);
        if (group.Alpha < Faintest) group.Alpha = 0;
        Board.Transform.LocalScale = new(float.Lerp(Small, 1, group.Alpha));
    }
}
