-- Who goes ashore. Opened with the isle; the battle takes the choice.

local Battle = require "Jaxo/model/Battle"
local Crew = require "Jaxo/model/Crew"
local Keepers = require "Jaxo/model/Keepers"
local LineUp = require "Jaxo/scene/LineUp"
local T = require("service/Language").Text
local Travel = require "service/Travel"

local dialog = {}
LineUpCtrl = dialog

local crew -- by place
local shown -- the keeper who is looked at
local hasLeft -- on the way to another place, where the keepers stay as they stand

function dialog.GetPanelName() return "voyage/LineUp", "line_up" end

function dialog.Awake(lb)
  lb:AddClick(dialog.back, dialog.Back)
  lb:AddClick(dialog.begin, dialog.Begin)
  lb:AddClick(dialog.stay, dialog.EndLook)
  lb:AddClick(dialog.leave, function()
    local keeper = shown
    dialog.EndLook()
    dialog.Choose(keeper)
  end)
end

function dialog.OnCreate(isle)
  hasLeft = false
  dialog.Hears(LineUp.moved, dialog.Move)
  dialog.Hears(LineUp.tapped, dialog.Look)
  dialog.title.text = T(isle.name)
  dialog.choice:SetActive(true)
  crew = Crew.Get()
  dialog.Show()
end

function dialog.Back()
  hasLeft = true
  Battle.SetOut(nil, LineUp.Leave) -- the stage stays in sight until then
end

function dialog.Begin()
  if not next(crew) then return MessageBox.ShowLableTips(T("船上还没有人")) end
  if hasLeft then return end
  hasLeft = true
  Travel.Change(function()
    LineUp.Leave()
    Battle.Start()
  end)
end

function dialog.Show()
  LineUp.Show(crew, dialog.names)
  dialog.power.text = T("战力 %d", Crew.Power(crew))
  local keepers = Keepers.Sorted(function(keeper) return keeper:Power() end)
  dialog.cards.createItemCb = function(index, card)
    local keeper = keepers[index + 1]
    card.self:Show(keeper, Crew.PlaceOf(crew, keeper) ~= nil, function() dialog.Choose(keeper) end)
  end
  dialog.cards:UpdateItems(#keepers)
end

--- Changes who stands where, and keeps it.
function dialog.Put(place, keeper)
  if hasLeft then return end
  local before = Crew.PlaceOf(crew, keeper)
  if before then crew[before] = place and crew[place] end
  if place then crew[place] = keeper end
  Crew.Keep(crew)
  dialog.Show()
end

--- Who sails stays, who stays sails.
function dialog.Choose(keeper)
  if Crew.PlaceOf(crew, keeper) then return dialog.Put(nil, keeper) end
  local free = Crew.FreePlace(crew)
  if free then dialog.Put(free, keeper) else MessageBox.ShowLableTips(T("船上坐满了，先请一位留在岛上")) end
end

function dialog.Move(id, place) dialog.Put(place, Keepers.Get(id)) end

function dialog.Look(id)
  if hasLeft then return end
  shown = Keepers.Get(id)
  LineUp.LookAt(id)
  dialog.name.text = T(shown.about.name)
  dialog.strength.text = T("%d级", shown.level) .. " · " .. T("战力 %d", shown:Power())
  dialog.choice:SetActive(false)
  dialog.about:SetActive(true)
end

function dialog.EndLook()
  shown = nil
  LineUp.LookAtAll()
  dialog.choice:SetActive(true)
  dialog.about:SetActive(false)
end
