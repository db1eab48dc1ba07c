namespace Quandrel.GameSelection.Content;

using Quandrel.Runtime;

/// <summary>Shows those on the meadow only while the cards leave it free.</summary>
public sealed class MeadowWatch : Component
{
    public required SceneObject Meadow { get; init; }

    protected override void OnLateUpdate()
    {
        var view = Object.Require<ScrollView>();
        Meadow.SetActive(view.Content.ScreenRect.Y > ((RectTransform)Meadow.Transform).ScreenRect.Top);
    }
}
