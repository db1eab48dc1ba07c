namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Belongs on the screen that tells of a lost raft: its captain shall not look as if he liked it, and nobody swims before him. Whoever swims
/// towards him stops at some distance.
/// </summary>
public sealed class Shipwrecked : Component
{
    private const float Room = 4, Stop = 4.5f, Surface = .3f;

    private CharacterResourceBehaviour? captain;

    protected override void OnStarted()
    {
        captain = Scenes.FindAll<CharacterResourceBehaviour>().Find(static person => person.IsMainCharacter);
        if (captain != null && captain.Object.FindDeep("Rig") is { Parent: { } figure }) Faces.Frighten(figure, 0, .01f);
    }

    protected override void OnUpdate()
    {
        if (captain == null) return;
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
        {
            if (person == captain) continue;
            float away = Vector3.Distance(person.Transform.Position, captain.Transform.Position);
            if (away < Room) person.Object.SetActive(false);
            else if (away < Stop && MathF.Abs(person.Transform.Position.Y) < Surface) person.Transform.KillTweens();
        }
    }
}
