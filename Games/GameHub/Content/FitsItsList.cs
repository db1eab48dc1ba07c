namespace Quandrel.GameHub.Content;

using Quandrel.Runtime;

/// <summary>A popup only as high as what is listed in it, up to its full height.</summary>
internal sealed class FitsItsList : Component
{
    public required RectTransform _content;

    /// <summary>Above and below the list.</summary>
    public required float _frame;

    private float _highest;

    protected override void OnCreated() => _highest = ((RectTransform)Transform).Height;

    /// <summary>Before it is first seen, or its cards would peep out of a strip.</summary>
    protected override void OnStarted() => _content.Object.Require<LayoutGroup>().RebuildNow();

    protected override void OnLateUpdate() => ((RectTransform)Transform).Height = MathF.Min(_highest, _content.Height + _frame);
}
