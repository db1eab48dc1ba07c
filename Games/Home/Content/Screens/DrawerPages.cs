/*
 * Lets a tap glide the scroll view on by its own width. OnCreated makes a key for each end and
 * keeps its button, and each late update shows a key only while there is content left on its side.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Keys at both ends of the drawer that turn its pages. They show where there is more to see.</summary>
internal sealed class DrawerPages : Component
{
    private const float KeySize = 92, Inset = 30, Seconds = .35f, End = .01f;

    private Button? back, next;

    public required ScrollView View { get; init; }

    protected override void OnCreated()
    {
        Object.Add(Key("Back", Anchor.Left, Inset, -1, out back));
        Object.Add(Key("Next", Anchor.Right, -Inset, 1, out next));
    }

    protected override void OnLateUpdate()
    {
        bool hasMore = View.Content.Width > View.Rect.Width + 1;
        back!.Object.SetActive(hasMore && View.HorizontalPosition > End);
        next!.Object.SetActive(hasMore && View.HorizontalPosition < 1 - End);
    }

    private SceneObject Key(string sign, Vector2 side, float x, int way, out Button button)
    {
        var key = Widgets.IconKey(RectTransform.At(side, Anchor.Centre, x, 0, KeySize, KeySize), sign, Theme.Way).Tappable();
        button = key.Require<Button>();
        button.Clicked += () => Turn(way);
        return key;
    }

    private void Turn(int way)
    {
        // HorizontalPosition runs from 0 to 1 over the part that can scroll: a view of 1000 on
        // content of 3000 gives a page of 0.5. The keys show only when that part exceeds 1, which
        // keeps the divisor from zero.
        float page = View.Rect.Width / (View.Content.Width - View.Rect.Width), goal = Math.Clamp(View.HorizontalPosition + way * page, 0, 1);
        // Leftover speed or an earlier tween would pull against the new one.
        View.Velocity = default;
        View.KillTweens();
        Tweens.Number(View.HorizontalPosition, goal, Seconds, value => View.HorizontalPosition = value).For(View).Ease(Ease.OutQuad);
    }
}
