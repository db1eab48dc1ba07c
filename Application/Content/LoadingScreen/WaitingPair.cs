namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The player, as he looks now, and his pet: they stand on the hills of the loading screen and wave until it goes on.</summary>
public sealed class WaitingPair : Component
{
    private const float Middle = 150, Ground = 330, HeroHeight = 520, Least = .6f, PetShare = .63f, Inwards = 14;

    private static readonly StateTable Waves = new StateTable()
        .Add("Wave", FigureClips.WaveHand).Add("Clap", FigureClips.Clap)
        .Go("Wave", "Clap", When.Done).Go("Clap", "Wave", When.Done);

    /// <summary>Where the icon begins that stands over them, from the middle of the screen.</summary>
    public required float Headroom { get; init; }

    private readonly List<MeshRenderer> parts = [];
    private SceneObject? pair;

    /// <summary>He may have changed his clothes since the last time.</summary>
    protected override void OnEnabled()
    {
        if (pair != null) pair.Destroy();
        float room = GameView.Height / GameView.ScaleFactor / 2 + Headroom - Ground, height = HeroHeight * Math.Clamp(room / HeroHeight, Least, 1);
        float middle = PlayerSkin.Current.Pet is null ? 0 : Middle;
        pair = new("Pair", RectTransform.Fill())
        {
            GladHero.Create(RectTransform.At(Anchor.Bottom, -middle, Ground, 0, 0), height, -Inwards, Waves),
            GladHero.Friend(RectTransform.At(Anchor.Bottom, middle, Ground - 20, 0, 0), height * PetShare, Inwards),
        };
        Object.Add(pair);
        parts.Clear();
        parts.AddRange(pair.GetAllInChildren<MeshRenderer>(includeInactive: true));
        pair.Transform.LocalScale = default;
    }

    /// <summary>Nobody comes in pieces.</summary>
    protected override void OnUpdate()
    {
        if (parts.Count == 0 || parts.Exists(static part => part.Mesh is { IsOnItsWay: true })) return;
        parts.Clear();
        pair!.Transform.LocalScale = System.Numerics.Vector3.One;
    }
}
