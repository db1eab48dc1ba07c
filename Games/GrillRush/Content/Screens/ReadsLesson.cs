namespace Quandrel.GrillRush.Content;

using Quandrel.Application.Highlight;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;

/// <summary>When its key is all that stays bright, so does the card of the lesson, which says what the key is for.</summary>
internal sealed class ReadsLesson : Component
{
    protected override void OnEnabled()
    {
        if (Object.Get<HighlightCaption>() == null && Scenes.Find<GrillRushtTutorialTextUIRoot>() is { } lesson)
            Object.Add(new HighlightCaption { _captions = [(RectTransform)lesson._hideArea.Transform] });
    }
}
