namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Belongs on the screen that tells of a lost raft: its captain shall not look as if he liked it, and nobody swims before him.</summary>
internal sealed class Shipwrecked : Component
{
    private const float Room = 4;

    protected override void OnStarted()
    {
        var people = Scenes.FindAll<CharacterResourceBehaviour>();
        var captain = people.Find(static person => person.IsMainCharacter);
        if (captain == null) return;
        if (captain.Object.FindDeep("Rig") is { Parent: { } figure }) Faces.Frighten(figure, 0, .01f);
        foreach (var person in people)
            if (person != captain && Vector3.Distance(person.Transform.Position, captain.Transform.Position) < Room) person.Object.SetActive(false);
    }
}
