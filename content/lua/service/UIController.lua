-- What the interface asks of the scripts.

UIController = {}

function UIController.Init(layer)
  UIController.layer = layer
end
