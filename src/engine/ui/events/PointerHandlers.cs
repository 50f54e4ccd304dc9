namespace Engine;

// What a component implements to hear about the pointer. Each has one method, which Events finds by itself.

public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }

public interface IPointerExit { void OnPointerExit(PointerEvent e); }

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

public interface IPointerUp { void OnPointerUp(PointerEvent e); }

public interface IPointerClick { void OnPointerClick(PointerEvent e); }

/// <summary>Comes with the press, before anybody knows whether it becomes a drag.</summary>
public interface IPotentialDrag { void OnPotentialDrag(PointerEvent e); }

public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }

public interface IDrag { void OnDrag(PointerEvent e); }

public interface IEndDrag { void OnEndDrag(PointerEvent e); }

/// <summary>Something dragged was let go over this object.</summary>
public interface IDrop { void OnDrop(PointerEvent e); }

public interface IScroll { void OnScroll(PointerEvent e); }

public interface ISelect { void OnSelect(PointerEvent e); }

public interface IDeselect { void OnDeselect(PointerEvent e); }

/// <summary>The Enter key, for the selected object.</summary>
public interface ISubmit { void OnSubmit(PointerEvent e); }
