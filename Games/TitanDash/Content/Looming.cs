/*
 * Puts a larger likeness of the titan on the receding ring while the runner is far away, and gives
 * the place back to the real one when he comes near. Each late update looks for runner and titan
 * until both are found, asks NearEnd how far the ring is drawn forward, then places and sizes the
 * likeness by the distance left. Appear builds it once, Show switches between the two titans, and
 * isMet ends the work for good.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TitanDash.UI;

/// <summary>
/// From the first step one sees whom all this running is for: he stands on his ring before the runner and boasts, larger than he is.
/// </summary>
internal sealed class Looming : Component
{
    private const float Shrinks = 34, IsThere = 18, TextSize = 34;

    /// <summary>The lower we look from, the sooner the upper edge would cut off his hat.</summary>
    private const float PerSize = 3.1f, Least = 2, Most = 4.2f;

    private SceneObject? likeness, ownPlate;
    private IReadOnlyList<MeshRenderer> own = [];
    private TitanDashFightAnimator? titan;
    private Label? level;
    private bool isMet;
    private NearEnd? road;
    private TitanDashCharacterVisuals? runner;

    public required TitanDashLevelVisuals Level { get; init; }
    public required Outfit Outfit { get; init; }

    protected override void OnLateUpdate()
    {
        if (runner == null) runner = Scenes.Find<TitanDashCharacterVisuals>();
        if (titan == null) titan = Level._bossParent.Object.GetInChildren<TitanDashFightAnimator>(includeInactive: true);
        if (runner == null || titan == null || isMet) return;
        road ??= new(Level.Object, Level._endSection.Transform);
        var (from, place) = (runner.Transform.Position, titan.Transform.Position);
        float nearer = road.Follow(from.Z);
        float way = place.Z - from.Z;
        if (likeness == null)
        {
            if (way < IsThere) return;
            Appear();
        }

        if (way < IsThere)
        {
            isMet = true;
            Show(false);
            return;
        }

        float share = Math.Clamp((way - IsThere) / (Shrinks - IsThere), 0, 1);
        // With the share above this makes share² × (3 − 2 × share), so the shrinking starts and
        // ends gently: 22 away, .25 becomes about .16; 26 away, .5 stays .5.
        share *= share * (3 - 2 * share);
        likeness!.Transform.Position = place - new Vector3(0, 0, nearer);
        // A camera 9.3 high gives a size of 3; below 6.2 it stays 2, and above 13.02 it stays 4.2.
        float size = Math.Clamp(Stage.Current.Camera.Position.Y / PerSize, Least, Most);
        likeness.Transform.LocalScale = Vector3.Lerp(titan.Transform.Scale, new(size), share);
        var text = titan.BossLevelText;
        if (text != null) level!.Text = text.Text;
        likeness.SetActive(Scenes.Find<TitanDashFailScreenUiRoot>() == null);       // he has come over to laugh
    }

    protected override void OnDisabled() => Show(false);

    private void Appear()
    {
        likeness = TitanFighters.Boasting(Outfit);
        likeness.Transform.Angles = new(0, 172, 0);
        level = new Label("", Theme.Floating(TextSize, Theme.Stop));
        likeness.Add(WorldPanel.WithText("Level", level, new(0, -.3f, -.3f)));
        Object.Add(likeness);
        (own, ownPlate) = (titan!.Object.GetAllInChildren<MeshRenderer>(), titan.BossLevelObject);
        Show(true);
    }

    /// <summary>There is only one of him.</summary>
    private void Show(bool looms)
    {
        if (likeness != null) likeness.SetActive(looms);
        // Only the renderers go off: the titan's object stays active, and his place, scale and
        // level text are still read each frame.
        foreach (var part in own)
            if (part != null) part.Enabled = !looms;
        if (ownPlate != null) ownPlate.Transform.LocalScale = new(looms ? 0 : 1);
    }
}
