using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace Qelix;

/// <summary>
/// One or two lines that move by themselves, driven by one time, with a particle effect for a while. A key chooses how the
/// lines move.
/// </summary>
[NeedsRect]
public sealed class TextAnimationGroupNew : Component, ITextAnimationPlayable
{
    public int[] Keys = [];

    /// <summary>For each key the numbers of the movements of the first and the second line.</summary>
    public Vector2[] Values = [];

    /// <summary>Shown from <see cref="Delay"/> on, for <see cref="Duration"/> seconds.</summary>
    public string effectName = "";

    public float Delay;
    public float Duration;
    public Vector3 Offset;
    public Vector3 Scale = Vector3.One;

    /// <summary>Degrees.</summary>
    public Vector3 Rotation;

    /// <summary>Lines vanish when they have come to rest.</summary>
    public bool HideTextOnAnimationEnd;

    private readonly List<TextAnimationPlayer> textAnimations = [];
    private float _timeCurrent;
    private int _selectKey;
    private int _selectKeyIndex;
    private bool _effectLoading;

    /// <summary>It could not be loaded; the next time is another try.</summary>
    private bool isEffectMissing;

    private ModelUse _effect;

    /// <summary>As of the last <see cref="RefreshMaxTime"/>.</summary>
    public float TimeMax { get; private set; }

    public float TimeCurrent
    {
        get => _timeCurrent;
        set
        {
            if (_timeCurrent == value) return;
            _timeCurrent = value;
            MoveLines();
            UpdateEffect();
        }
    }

    public int SelectKey
    {
        get => _selectKey;
        set
        {
            _selectKey = value;
            Select(Array.IndexOf(Keys, value));
        }
    }

    /// <summary>Chooses by the place of a key instead.</summary>
    public int SelectedKeyIndex
    {
        get => _selectKeyIndex;
        set
        {
            _selectKeyIndex = value;
            if (Keys.Length == 0 || value >= 0 && value < Keys.Length) Select(value);
        }
    }

    public IReadOnlyList<TextAnimationPlayer> TextLines
    {
        get
        {
            if (textAnimations.Count > 0) return textAnimations;
            // Also before the group is shown.
            Object.GetAllDown(textAnimations, inactive: true);
            textAnimations.RemoveAll(static line => !line.Object.ActiveSelf);
            return textAnimations;
        }
    }

    public TextAnimationPlayer? Player1 => TextLines.Count > 0 ? TextLines[0] : null;

    public TextAnimationPlayer? Player2 => TextLines.Count > 1 ? TextLines[1] : null;

    private bool IsEffectDue => _timeCurrent >= Delay && _timeCurrent <= Delay + Duration;

    public void RefreshMaxTime()
    {
        TimeMax = Math.Max(0, Delay + Duration);
        foreach (var line in textAnimations) TimeMax = Math.Max(TimeMax, line.ValidLength);
    }

    protected override void WhenEnabled()
    {
        // Lines that have vanished at their end appear again with the group.
        foreach (var line in textAnimations)
        {
            if (line.Alive()) line.Object.SetActive(true);
        }
        Object.GetAllDown(textAnimations);
    }

    private void Select(int place)
    {
        var chosen = place >= 0 && place < Values.Length ? Values[place] : Vector2.Zero;
        if (Player1 is { } first) first.SelectedIndex = (int)chosen.X;
        if (Player2 is { } second) second.SelectedIndex = (int)chosen.Y;
    }

    /// <summary>Sets the time of all lines and takes the size that holds them.</summary>
    private void MoveLines()
    {
        if (TextLines.Count == 0) return;
        var (low, high) = (new Vector2(999), Vector2.Zero);
        for (var i = 0; i < TextLines.Count; i++)
        {
            var line = TextLines[i];
            if (!line.Alive()) continue;
            line.CurrentTime = _timeCurrent;
            var rect = line.Object.Rect!;
            low = Vector2.Min(low, rect.Rect.Min + rect.anchoredPosition);
            high = Vector2.Max(high, rect.Rect.Max + rect.anchoredPosition);
            if (HideTextOnAnimationEnd) line.Object.SetActive(_timeCurrent <= line.ValidLength);
        }
        Object.Rect!.sizeDelta = high - low;
    }

    private void UpdateEffect()
    {
        if (effectName.Length == 0) return;
        if (!IsEffectDue)
        {
            RemoveEffect();
            isEffectMissing = false;
        }
        else if (!_effect.GoesOn && !_effectLoading && !isEffectMissing)
        {
            _effectLoading = true;
            ModelManager.GetInst().LoadModel("ui/" + effectName, Object.Layer, (loaded, _) => TakeEffect(loaded as SceneObject), []);
        }
    }

    private void TakeEffect(SceneObject? loaded)
    {
        _effectLoading = false;
        isEffectMissing = !loaded.Alive();
        if (!loaded.Alive()) return;
        _effect = new ModelUse(loaded.Transform);
        if (!this.Alive() || !IsEffectDue)
        {
            RemoveEffect();
            return;
        }
        loaded.Transform.SetParent(Transform, keepWorld: false);
        (loaded.Transform.LocalPosition, loaded.Transform.LocalEuler, loaded.Transform.LocalScale) = (Offset, Rotation, Scale);
        GameObjectUtil.SetOrderLayerRelative(loaded, Object.Layer, true);
    }

    private void RemoveEffect()
    {
        GameObjectUtil.DisposeGameObject(_effect.Held?.Object);
        _effect = default;
    }
}
