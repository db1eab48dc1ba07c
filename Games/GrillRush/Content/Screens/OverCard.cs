namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>A key at the foot of the picture, which rises above the card of an office and above the line of the lesson over it.</summary>
internal sealed class OverCard : Component
{
    private const float PerSecond = 14;

    private float usual, lifted;

    protected override void OnCreated() => usual = ((RectTransform)Transform).AnchoredPosition.Y;

    protected override void OnLateUpdate()
    {
        var key = (RectTransform)Transform;
        lifted = lifted.Nearing(MakesRoom.IsThere ? MakesRoom.Height : 0, PerSecond);
        key.AnchoredPosition = key.AnchoredPosition with { Y = usual + lifted };
    }
}
