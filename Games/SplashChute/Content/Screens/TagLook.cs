namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>
/// How the tag over a racer looks. The player's own is the largest, and whoever leads has a green one. A rival's that would lie on the player's face
/// or behind the result's headline makes room.
/// </summary>
internal sealed class TagLook : Component
{
    private const float Own = 1.3f, PunchSeconds = .35f, Moves = 14, HeadlineEdge = 26;

    /// <summary>From the middle of his face to a tag that covers it.</summary>
    private static readonly Vector2 FaceRoom = new(230, 150);

    public required PanelFace Chip { get; init; }
    public required Label Place { get; init; }
    public required Label Name { get; init; }

    private Slider? racer, player;
    private ResultsUIRoot? results;
    private string shown = "";

    protected override void OnStarted()
    {
        var all = Scenes.FindAll<Slider>();
        (racer, player) = (all.Find(slider => slider.DisplayName == Name.Text), all.Find(static slider => slider.IsPlayer));
    }

    protected override void OnLateUpdate()
    {
        if (racer == null || player == null) return;
        var tag = (RectTransform)Transform.Parent!;
        if (!racer.IsPlayer) tag.Pivot = tag.Pivot with { Y = tag.Pivot.Y.Nearing(-Lift(tag, player) / tag.Height, Moves) };
        if (Place.Text == shown) return;
        bool isFirst = shown.Length == 0;
        shown = Place.Text;
        var tone = racer.CurrentRank.CurrentValue == 1 ? Theme.Go : racer.IsPlayer ? Theme.Treat : Theme.Way;
        Chip.Skin = Chip.Skin with { Top = tone.Top, Bottom = tone.Bottom };
        if (!racer.IsPlayer) return;
        tag.CompleteTweens();
        tag.LocalScale = new(Own);
        if (!isFirst) tag.TweenPunchScale(new Vector3(.3f), PunchSeconds, 2, .5f);
    }

    /// <summary>By how much it has to move.</summary>
    private float Lift(RectTransform tag, Slider player)
    {
        float lift = AboveFace(tag, player);
        if (results == null && player.IsFinishing) results = Scenes.Find<ResultsUIRoot>();
        if (results == null || results._titleText.Text.Length == 0) return lift;
        var headline = results._titleText.ScreenText.Grow(HeadlineEdge * GameView.ScaleFactor);
        if (((RectTransform)Transform).ScreenRect.X > headline.Right || tag.ScreenRect.Right < headline.X) return lift;
        float above = headline.Top / GameView.ScaleFactor, below = headline.Y / GameView.ScaleFactor - tag.Height;
        float low = tag.AnchoredPosition.Y + lift;
        if (low <= below || low >= above) return lift;
        bool isLow = lift == 0 && low - below < above - low;        // what has made room for the face doesn't come back to it
        return (isLow ? below : above) - tag.AnchoredPosition.Y;
    }

    private static float AboveFace(RectTransform tag, Slider player)
    {
        var camera = OutputCamera.Main;
        if (camera == null) return 0;
        var face = camera.WorldToScreen(RaceScene.FaceOf(player));
        var apart = tag.AnchoredPosition - new Vector2(face.X, face.Y) / GameView.ScaleFactor;
        return MathF.Abs(apart.X) < FaceRoom.X && MathF.Abs(apart.Y) < FaceRoom.Y ? FaceRoom.Y - apart.Y : 0;
    }
}
