namespace Quandrel.BargeBrawl.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Belongs on the screen that tells of a lost raft: its captain shall not look as if he liked it.</summary>
internal sealed class Shipwrecked : Component
{
    protected override void OnStarted()
    {
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
            if (person.IsMainCharacter && person.Object.FindDeep("Rig") is { Parent: { } figure }) Faces.Frighten(figure, 0, .01f);
    }
}
