namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>
/// How the tag over a racer looks. The player's own is the largest, and whoever leads has a green one. None lies on the player's face, in the pool
/// only his own is left, and none lies under the words at the end.
/// </summary>
internal sealed class TagLook : Component
{
    private const float Own = 1.3f, PunchSeconds = .35f, Comes = 14;

    private static readonly Vector3 Face = new(0, 1.8f, 0);

    /// <summary>From the middle of his face to a tag that covers it.</summary>
    private static readonly Vector2 FaceRoom = new(230, 150);

    public required PanelFace Chip { get; init; }
    public required Label Place { get; init; }
    public required Label Name { get; init; }

    private Slider? racer, player;
    private string shown = "";
    private float share = 1;

    protected override void OnStarted()
    {
        var all = Scenes.FindAll<Slider>();
        (racer, player) = (all.Find(slider => slider.DisplayName == Name.Text), all.Find(static slider => slider.IsPlayer));
    }

    protected override void OnLateUpdate()
    {
        if (racer == null || player == null) return;
        var tag = (RectTransform)Transform.Parent!;
        float wanted = HasRoom(racer, player, tag) ? 1 : 0;
        if (share != wanted)
        {
            tag.CompleteTweens();
            share = MathF.Abs(wanted - share) < .02f ? wanted : share.Nearing(wanted, Comes);
            tag.LocalScale = new(share * (racer.IsPlayer ? Own : 1));
        }

        if (Place.Text == shown) return;
        bool isFirst = shown.Length == 0;
        shown = Place.Text;
        var tone = racer.CurrentRank.CurrentValue == 1 ? Theme.Go : racer.IsPlayer ? Theme.Treat : Theme.Way;
        Chip.Skin = Chip.Skin with { Top = tone.Top, Bottom = tone.Bottom };
        if (!racer.IsPlayer || share < 1) return;
        tag.CompleteTweens();
        tag.LocalScale = new(Own);
        if (!isFirst) tag.TweenPunchScale(new Vector3(.3f), PunchSeconds, 2, .5f);
    }

    private static bool HasRoom(Slider racer, Slider player, RectTransform tag)
    {
        if (player.HasCrashed) return false;
        if (racer.IsPlayer) return !player.IsFinishing || Scenes.Find<ResultsUIRoot>() == null;
        if (player.IsFinishing) return false;
        var camera = OutputCamera.Main;
        if (camera == null) return true;
        var face = camera.WorldToScreen(player.CharacterWorldPosition + Face);
        var apart = Vector2.Abs(tag.AnchoredPosition - new Vector2(face.X, face.Y) / GameView.ScaleFactor);
        return apart.X > FaceRoom.X || apart.Y > FaceRoom.Y;
    }
}
