namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What somebody says who wears no hat: he never takes off his cap, and players took it for one.</summary>
internal sealed class OwnCap : Component
{
    private const float Wide = 350, High = 150;

    private readonly SceneObject bubble = new("Bubble", RectTransform.Fill(), active: false)
    {
        new BubbleFace { Tail = .36f },
        Widgets.Text(RectTransform.Fill(18, 22, 18, 14), "My cap?\nIt came with me!", Theme.Plain(44) with { Wrap = true }),
    };

    /// <summary>On the tile for no hat, while that is chosen.</summary>
    public required SceneObject Mark { get; init; }

    public static SceneObject Build(SceneObject mark) =>
        new("Own Cap", RectTransform.At(Anchor.Top, Anchor.BottomRight, -110, -250, Wide, High)) { new OwnCap { Mark = mark } };

    protected override void OnCreated() => Object.Add(bubble);

    protected override void OnUpdate() => bubble.SetActive(Mark.ActiveSelf);
}
