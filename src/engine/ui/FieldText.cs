namespace Engine;

/// <summary>The label of banners and plates over the units of a battle; effects beside it give it its edge and glow.</summary>
public class FieldText : UiText;
