namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Belongs on the screen that tells of a lost raft: its captain shall not look as if he liked it, and nobody swims before him. Whoever swims
/// towards him stops at some distance. Those who have won rejoice.
/// </summary>
public sealed class Shipwrecked : Component
{
    private const float Room = 4, Stop = 4.5f, Surface = .3f;

    private CharacterResourceBehaviour? captain;

    protected override void OnStarted() =>
        captain = Scenes.FindAll<CharacterResourceBehaviour>().Find(static person => person.IsMainCharacter);

    protected override void OnUpdate()
    {
        if (captain == null) return;
        Fright.Show(captain.Object);
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
        {
            if (person == captain) continue;
            if (person.IsCollected)
            {
                if (person._animator.StateOf() != "Cheer") person._animator.Trigger("Cheer");
                continue;
            }

            float away = Vector3.Distance(person.Transform.Position, captain.Transform.Position);
            if (away < Room) person.Object.SetActive(false);
            else if (away < Stop && MathF.Abs(person.Transform.Position.Y) < Surface) person.Transform.KillTweens();
        }
    }
}
