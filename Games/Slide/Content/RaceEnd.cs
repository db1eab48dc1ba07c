namespace Quandrel.Sliding;

using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Sends the rivals into the pool when their way ends, and sees how it ends for the player: swimming among them, or in the crowns of the
/// wood, where nobody can follow.
/// </summary>
public sealed class RaceEnd : Component
{
    private const float Crown = 5.5f, SwimsAfter = 5;

    public required SlidePlayerController Player { get; init; }
    public required SceneObject Screen { get; init; }
    public required Label Text { get; init; }
    public required SoundSource Source { get; init; }

    private readonly List<SlideNPC> racing = [];
    private float sinceGoal;
    private bool hasReachedGoal;

    protected override void OnStarted()
    {
        racing.AddRange(Scenes.FindAll<SlideNPC>());
        GameManager.EndRace += Celebrate;
    }

    protected override void OnDisabled() => GameManager.EndRace -= Celebrate;

    protected override void OnUpdate()
    {
        for (int i = racing.Count - 1; i >= 0; i--)
        {
            if (racing[i].follower.Percent < 1) continue;
            racing[i].FinalJump();
            racing.RemoveAt(i);
        }

        if (hasReachedGoal && !Screen.ActiveSelf && (sinceGoal += Clock.Delta) > SwimsAfter) Show("Splash!", SoundBook.Victory);
        if (Player.flying && Player.active && !Screen.ActiveSelf) WatchTheWood();
    }

    private void Celebrate() => hasReachedGoal = true;

    private void WatchTheWood()
    {
        var place = Player.Transform.Position;
        if (place.Y > RedWood.Floor(place.X, place.Z) + Crown) return;
        LeafParts.Rustle.Create(place, System.Numerics.Quaternion.Identity);
        Source.Play(SoundBook.TreeFall);
        Player.flyCamera.Follow = null;
        Player.flyCamera.LookAt = null;
        Show("Into the leaves!", SoundBook.Fail);
    }

    private void Show(string text, SoundClip sound)
    {
        Text.Text = text;
        Screen.SetActive(true);
        Source.Play(sound, .8f);
    }
}
