using Engine;
using zub.ui.component;

namespace zub.ui.model;

/// <summary>The parts of the panel in which players choose their heroes.</summary>
[Stored("zub.ui.model.SelectHero")]
public sealed class SelectHero : Component
{
    public List<Toggle> toggles = [];
    public ListView? container;
    public Button? enterDupBtn;
    public Button? backBtn;
    public SceneObject? heroItemPosParent;
    public List<SceneObject> posGroup = [];
    public Image? testImage;
    public AtlasImage? powerNumberTemp;
    public Transform? numberGroup;
    public UiText? powerNumber;
}
