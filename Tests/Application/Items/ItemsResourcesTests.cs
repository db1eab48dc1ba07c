/*
 * Checks that ItemsResources passes over a null entry in its configs and still lists the item that
 * follows it.
 */
namespace Quandrel.Tests.Application.Items;

using Quandrel.Application.Items;
using Xunit;

public sealed class ItemsResourcesTests
{
    [Fact]
    public void A_place_left_empty_hides_no_item()
    {
        var items = new ItemsResources { _itemConfigs = [null!, new() { _id = "Lamp", _template = new("Lamp") }] };
        Assert.Equal(["Lamp"], items.ItemConfigs.Select(static item => item.Id.ToString()));
    }
}
