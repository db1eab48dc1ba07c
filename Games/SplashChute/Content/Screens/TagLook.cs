namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>
/// How the tag over a racer looks. The player's own is the largest, and is gone while he flies: his way does not count until he lands.
/// Otherwise it lies below his ring, or it would hide whom he chases. Whoever leads has a green one.
/// </summary>
internal sealed class TagLook : Component
{
    private const float Own = 1.3f, Joy = .3f, JoyPace = 9, BetweenPlaces = .28f, Pace = 12;
    private const float OverHead = 2.9f, OverWater = 1.5f;

    /// <summary>From the middle of his ring, as we see it: his tag lies right below. Its number hangs out on the left.</summary>
    private const float RingHigh = .5f, UnderRing = 1.55f, NumberWide = .28f;

    /// <summary>A smaller one would be but a speck.</summary>
    private const float Least = .6f;


    public required PanelFace Chip { get; init; }
    public required Label Place { get; init; }
    public required Label Name { get; init; }

    private string words = "";
    private float size, joy, nextCount;
    private int told, shown;
    private TagLook? own;
    private RacerFeel? feel;

    public Slider? Racer { get; private set; }

    /// <summary>There is room for it; set by <see cref="TagCrowd"/>.</summary>
    public bool HasRoom { get; set; }

    /// <summary>Where its racer is seen.</summary>
    public Vector3 Seen => Racer!.CharacterWorldPosition + Beside;

    private Vector3 Beside => feel == null ? default : feel.Beside;

    /// <summary>What it covers at its full size, in units of the canvas.</summary>
    public Rect Area
    {
        get
        {
            var tag = (RectTransform)Transform.Parent!;
            float scale = Racer != null && Racer.IsPlayer ? Own : 1, beside = ((RectTransform)Transform).Width * .8f;
            return new(
                tag.AnchoredPosition.X - (tag.Width / 2 + beside) * scale, tag.AnchoredPosition.Y, (tag.Width + beside) * scale, tag.Height * scale);
        }
    }

    protected override void OnStarted()
    {
        Racer = Scenes.FindAll<Slider>().Find(slider => slider.DisplayName == Name.Text);
        if (Racer != null) feel = Racer.Object.Get<RacerFeel>();
    }

    protected override void OnLateUpdate()
    {
        if (Racer == null) return;
        if (own == null) own = Scenes.FindAll<TagLook>().Find(static tag => tag.Racer != null && tag.Racer.IsPlayer);
        int place = Racer.IsPlayer ? CountPlaces() : own == null ? Racer.CurrentRank.CurrentValue : PlaceBeside(own);
        if (place != shown) ShowPlace(place, Racer.IsPlayer);
        Place.Text = words;     // the tag itself writes the new place at once
        KeepSightClear();
        size = size.Nearing(HasRoom && !Racer.IsFinishing && !(Racer.IsPlayer && Racer.IsFlying) ? 1 : 0, Pace);
        joy = joy.Nearing(0, JoyPace);
        Transform.Parent!.LocalScale = new((size < Least ? 0 : size) * (Racer.IsPlayer ? Own : 1) * (1 + joy));
    }

    /// <summary>One after the other, however many he overtakes at once: nobody would believe a leap from the eighth place to the second.</summary>
    private int CountPlaces()
    {
        int place = Racer!.CurrentRank.CurrentValue;
        if (told == 0) told = place;
        if (told != place && Clock.Time > nextCount)
        {
            told += Math.Sign(place - told);
            nextCount = Clock.Time + BetweenPlaces;
        }

        return told;
    }

    /// <summary>Whom the player's tag has not yet passed keeps his place until then: no two are sixth.</summary>
    private int PlaceBeside(TagLook player)
    {
        int place = Racer!.CurrentRank.CurrentValue, counted = player.CountPlaces(), his = player.Racer!.CurrentRank.CurrentValue;
        return place > his && place <= counted ? place - 1 : place < his && place >= counted ? place + 1 : place;
    }

    private void KeepSightClear()
    {
        bool swims = Racer!.IsFinishing && !Racer.IsFlying;      // only his head looks out
        ref var offset = ref Transform.Parent!.Object.Require<SliderNameTag>()._offset;
        if (!Racer.IsPlayer && !swims)
        {
            offset = Beside + new Vector3(0, OverHead, 0);
            return;
        }

        var camera = OutputCamera.Main;
        if (swims || Racer.IsFlying || camera == null) offset = offset.Nearing(new(0, swims ? OverWater : OverHead, 0), Pace);
        else offset = Racer._character.Up * RingHigh - camera.Transform.Up * UnderRing + camera.Transform.Right * NumberWide;
    }

    private void ShowPlace(int place, bool isOwn)
    {
        bool isFirst = shown == 0;
        (shown, words) = (place, SliderNameTag.Placement(place));
        var tone = place == 1 ? Theme.Go : isOwn ? Theme.Treat : Theme.Way;
        Chip.Skin = Chip.Skin with { Top = tone.Top, Bottom = tone.Bottom };
        if (isOwn && !isFirst) joy = Joy;
    }
}
