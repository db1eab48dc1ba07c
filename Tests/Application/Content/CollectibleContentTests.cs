namespace Quandrel.Tests.Application.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Items.UI;
using Quandrel.Application.Pets;
using Quandrel.Runtime;
using Xunit;

public sealed class CollectibleContentTests
{
    /// <summary>A gap here would cost a player the content of a chest.</summary>
    [Fact]
    public void Everything_that_can_be_won_is_there_and_can_be_shown()
    {
        using var world = new World();
        Content.RegisterAll(typeof(PetsContent).Assembly);
        var walk = new ContentWalk();
        walk.From<object>();
        var texts = new List<string>();
        foreach (object reached in walk.Reached.ToArray())
        {
            if (reached is PetConfig pet) Check<PetConfig, UIPetBehavior>(pet._id, pet._template, pet.PetName, pet.Description);
            if (reached is HatConfig hat) Check<HatConfig, UIHatBehaviour>(hat._id, hat._template, hat.HatName, hat.Description);
            if (reached is ItemConfig item) Check<ItemConfig, UIItemBehaviour>(item._id, item._template, item.ItemName, item.Description);
            if (reached is PetConfig { _template: var figure } && figure.Load().Result.Inert.Get<IPetVisualsTemplate>() is null)
                walk.Gaps.Add($"{figure}: has no visuals");
        }

        Assert.True(walk.Gaps.Count == 0, string.Join("\n", walk.Gaps));
        Assert.Equal(texts.Distinct(), texts);
        Assert.True(texts.Count > 40);

        void Check<TConfig, TModel>(string id, AssetReference<Template> template, string name, string description)
            where TConfig : class where TModel : class
        {
            if (!Assets.GetAddresses(id).Contains(id) || Assets.LoadAll<TConfig>(id).Result.Count != 1)
                walk.Gaps.Add($"{id}: cannot be found by its id");
            if (name.Length == 0 || description.Length == 0) walk.Gaps.Add($"{id}: has no text");
            texts.Add(name);
            if (template.Load().Result.Inert.Get<TModel>() is null) walk.Gaps.Add($"{id}: its model does not fit into screens");
        }
    }
}
