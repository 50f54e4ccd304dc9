using Client.Tests.play;
using Engine;
using zub.ui.ext;

namespace Client.Tests.widgets;

/// <summary>The page of a keeper, who stands on it as a live model.</summary>
[Collection("engine")]
public sealed class ModelImageTests
{
    [Fact]
    public void A_dialog_shows_its_model_and_gives_everything_back()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Keepers");
        for (var visit = 0; visit < 2; visit++)
        {
            game.Press("keeper_list", "Page/Cards/*");
            game.Until("model with its weapon", () => SceneObject.FindFirst<ModelImage>()?.target is { } model && model.GetDown<MeshRenderer>() != null);
            Assert.Equal(1, ModelImageManager.instance.root.ChildCount);
            var shown = SceneObject.FindFirst<ModelImage>()!;
            shown.Show("role/dark_01");
            game.Until("other model", () => shown.target?.Name.StartsWith("dark_01") == true);
            Assert.Single(shown.modelList);

            game.Press("keeper_page", "Back");
            game.Until("end of the page", () => !shown.Alive() || !shown.IsActive());
        }
        game.Press("keeper_list", "Back");
        game.Until("end of the stages", () => ModelImageManager.instance.root.ChildCount == 0);
        Assert.Empty(game.Errors);
    }
}
