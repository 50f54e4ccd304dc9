/*
 * Builds a template whose component refers to its own children, packs it, and loads it twice
 * through UIModelPool. The references in each loaded panel must lead to that panel's own parts,
 * not to those of the template or of the other panel.
 */
using Client.Tests.res;
using Engine;
using Gallery;
using zub.res;
using zub.ui.component;
using zub.ui.model;

namespace Client.Tests.ui;

/// <summary>Panels whose components know their parts by references of the template.</summary>
[Collection("engine")]
public sealed class StoredPanelTests : IDisposable
{
    private readonly Headless frames = new();

    public void Dispose()
    {
        frames.Dispose();
    }

    [Fact]
    public void Every_panel_of_a_template_refers_to_its_own_parts()
    {
        var template = new SceneObject("heroes", rect: true);
        var parts = template.Add<SelectHero>();
        // The order of creation fixes the child positions used below: two tabs at 0 and 1, the
        // list at 2 and the digit at 3.
        for (var i = 0; i < 2; i++) parts.toggles.Add(new SceneObject("tab" + i, template.Transform, rect: true).Add<Toggle>());
        parts.container = new SceneObject("list", template.Transform, rect: true).Add<ListView>();
        // An item prefab may be a part of the template itself; it too has to be carried over to
        // the copy.
        parts.container.ItemPrefab = parts.toggles[1].Object;
        parts.powerNumberTemp = new SceneObject("digit", template.Transform, rect: true).Add<AtlasImage>();
        parts.powerNumberTemp.atlas = template.Add<Atlas>();
        parts.powerNumberTemp.spriteName = "seven";
        parts.posGroup.Add(parts.powerNumberTemp.Object);
        var isReady = false;
        OwnPackages.Open([template], () => isReady = true);
        Store.Until(() => isReady);

        var canvas = Panel.Open().Transform;
        // The second panel is loaded while the first still exists, so a reference shared between
        // them would show up.
        for (var i = 0; i < 2; i++)
        {
            var panel = UIModelPool.GetInst().LoadUI("ui/heroes.qpk", "heroes", false, canvas, true)!;
            var found = panel.Get<SelectHero>()!;
            var children = Enumerable.Range(0, 4).Select(at => panel.Transform.Child(at).Object).ToArray();
            // The expected objects come from the panel's own children, so a part of the same name
            // elsewhere does not pass.
            Assert.Equal(children[..2], found.toggles.Select(toggle => toggle.Object));
            Assert.Equal((children[2], children[1]), (found.container!.Object, found.container.ItemPrefab));
            Assert.Equal(children[3..], found.posGroup);
            // The atlas sits on the root rather than on a child, so references upwards are covered
            // as well.
            Assert.Equal((panel.Get<Atlas>(), "seven"), (found.powerNumberTemp!.atlas, found.powerNumberTemp.spriteName));
        }
    }
}
