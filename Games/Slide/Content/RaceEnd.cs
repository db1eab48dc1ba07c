namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Slide;

/// <summary>
/// Sends the rivals into the pool when their way ends, and sees how it ends for the player: in the lake among them, or head first in a crown of the
/// wood, where nobody can follow.
/// </summary>
public sealed class RaceEnd : Component
{
    private const float SwimsAfter = 4.1f, PlungeHeight = 1.5f, PlungeSeconds = .3f;

    /// <summary>How the swimming figure has to lie to stand on its head, and the shot that shows it.</summary>
    private const float HeadDown = 108, Lens = 30, Large = 1.5f, Level = 5;

    /// <summary>Where he is seen from; there are so many such places around him, and the flume with its trestles may hide some.</summary>
    private static readonly Vector3 View = new(2.6f, 7.2f, 11);

    private const int Sides = 12;

    /// <summary>From the middle of the flume to where nothing of it is in the way, and between two looks along it.</summary>
    private const float FlumeClear = 5, Along = 2;

    private static readonly Vector3 OverCrown = new(0, 1.9f, 0), WaistDeep = new(0, -.1f, 0);

    public required SlidePlayerController Player { get; init; }
    public required SceneObject Screen { get; init; }
    public required Label Text { get; init; }
    public required SoundSource Source { get; init; }

    private readonly List<SlideNPC> racing = [];
    private float sinceGoal;
    private bool hasArrived;

    protected override void OnStarted()
    {
        racing.AddRange(Scenes.FindAll<SlideNPC>());
        GameManager.EndRace += End;
        Screen.About(() => hasArrived && Player.cv != null ? [Player.cv.Object] : [], pitch: Level);
    }

    protected override void OnDisabled() => GameManager.EndRace -= End;

    protected override void OnUpdate()
    {
        for (int i = racing.Count - 1; i >= 0; i--)
        {
            if (racing[i].follower.Percent < 1) continue;
            racing[i].FinalJump();
            racing.RemoveAt(i);
        }

        if (hasArrived && !Screen.ActiveSelf && (sinceGoal += Clock.Delta) > SwimsAfter) Show("Into the lake!", SoundBook.Victory);
        if (Player.flying && Player.active && !Screen.ActiveSelf && RedWood.Hides(Player.Transform.Position)) Lose();
    }

    private void End() => hasArrived = true;

    /// <summary>Head first into the nearest crown; his face comes out of its leaves.</summary>
    private void Lose()
    {
        var crown = RedWood.CrownNear(Player.Transform.Position, static crown => FromFlume(crown, crown + Vector3.UnitZ) > FlumeClear);
        var stuck = new SceneObject("Stuck", Player.Transform.Position, new(HeadDown, 0, 0), Large);
        Object.Scene!.Add(stuck);
        var look = Player.cv;
        if (look != null)
        {
            look.SetTrackingPoint(stuck.Transform);
            look.AnimSwim();
        }

        var toUs = FindView(crown + OverCrown);
        stuck.Transform.TweenJump(crown, PlungeHeight, PlungeSeconds).OnComplete(() =>
        {
            LeafParts.Rustle.Create(crown, Quaternion.Identity);
            LeafParts.Nest.Create(crown, Quaternion.Identity);
            Source.Play(SoundBook.TreeFall);
            stuck.Transform.Position = crown + WaistDeep;
            stuck.Transform.Angles = new(0, MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI, 0);
            if (look != null) look.AnimAppear();
        });
        var shot = Player.flyCamera;
        shot.KillTweens();
        (shot.LookAt, shot.LookAtOffset) = (stuck.Transform, OverCrown);
        (shot.OffsetSpace, shot.FollowOffset) = (FollowSpace.World, toUs);
        (shot.Follow, shot.Damping, shot.FieldOfView) = (stuck.Transform, 0, Lens);
        Player.GetLost();       // his place falls on without him: a flume below would catch it, and the view with it
        Show("Into the leaves!", SoundBook.Fail);
    }

    private Vector3 FindView(Vector3 subject)
    {
        var (best, widest) = (View, 0f);
        for (int i = 0; i < Sides && widest < FlumeClear; i++)
        {
            var view = Vector3.Transform(View, Angles3.ToRotation(0, i * 360f / Sides, 0));
            float clear = FromFlume(subject, subject + view);
            if (clear > widest) (best, widest) = (view, clear);
        }

        return best;
    }

    /// <summary>How far a line of sight keeps from the flume, seen from above: below it are its trestles.</summary>
    public static float FromFlume(Vector3 from, Vector3 to)
    {
        Vector2 start = new(from.X, from.Z), way = new Vector2(to.X, to.Z) - start;
        float least = float.MaxValue;
        for (float s = 0; s < Flume.Way.Length; s += Along)
        {
            var place = Flume.Way.At(s).Place;
            var there = new Vector2(place.X, place.Z) - start;
            least = MathF.Min(least, (there - way * Math.Clamp(Vector2.Dot(there, way) / way.LengthSquared(), 0, 1)).Length());
        }

        return least;
    }

    private void Show(string text, SoundClip sound)
    {
        Text.Text = text;
        Screen.SetActive(true);
        Source.Play(sound, .8f);
    }
}
