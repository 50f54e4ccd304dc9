-- One keeper, opened with their id: who they are, how strong, and the way to make them stronger.

local Keepers = require "Jaxo/model/Keepers"
local T = require("service/Language").Text

local dialog = {}
KeeperPageCtrl = dialog

local AtRest, Whole = Vector3.New(0, 0, 0), Vector3.New(1, 1, 1)
local WithRoom = Vector3.New(0.84, 0.84, 0.84) -- for the longest weapon, also while its owner cheers
local Upright, ToPlayer, FromAbove = Quaternion.New(0, 0, 0, 1), Quaternion.New(0, 1, 0, 0), Quaternion.New(0.294, 0.206, -0.065, 0.931)
local CheerSeconds, GainSeconds = 2.2, 1.2
local SeaGreen = "4ecdc4"

local keeper
local calm -- the timer that ends a cheer

function dialog.GetPanelName() return "keepers/KeeperPage", "keeper_page" end

function dialog.Awake(lb)
  lb:AddClick(dialog.back, function() UIController.Close("keepers/KeeperPage") end)
  lb:AddClick(dialog.upgrade, dialog.Upgrade)
end

function dialog.OnCreate(id)
  dialog.Hears(Player.changed, dialog.ShowOil)
  dialog.Hears(Keepers.changed, dialog.ShowGain)
  dialog.Hears(Keepers.refused, dialog.TellRefused)
  dialog.Hears(Keepers.told, dialog.ShowStrength)
  keeper = Keepers.Get(id)
  dialog.model:ShowRole("role/" .. keeper.about.model, AtRest, WithRoom, ToPlayer, false, true, "idle01", FromAbove, keeper:Weapon())
  dialog.name.text = T(keeper.about.name)
  dialog.title.text = T(keeper.about.theme)
  dialog.story.text = T(keeper.about.herodesc)
  dialog.ShowOil()
  dialog.ShowStrength()
end

function dialog.OnClose()
  if calm then calm:stop() end
  calm = nil
  MessageBox2.Init()
end

function dialog.ShowOil()
  dialog.oil.text = tostring(Player.Oil())
  dialog.ShowPrice()
end

--- In coral when the player cannot pay it.
function dialog.ShowPrice()
  dialog.price.text = keeper:IsGrown() and T("灯火已经最亮了") or T("需要 %d 滴灯油", keeper:Price())
  local isTooMuch = not keeper:IsGrown() and Player.Oil() < keeper:Price()
  dialog.price.Color = isTooMuch and Color.New(1, 0.42, 0.37, 1) or Color.New(1, 0.96, 0.9, 1)
end

function dialog.ShowStrength()
  dialog.stars.text = ("★"):rep(keeper.stars)
  dialog.level.text = tostring(keeper.level)
  dialog.hp.text = tostring(keeper:Health())
  dialog.attack.text = tostring(keeper:Attack())
  dialog.defence.text = tostring(keeper:Defence())
  dialog.ShowPrice()
end

function dialog.Upgrade()
  if keeper:IsGrown() then return dialog.Tell(T("灯火已经最亮了")) end
  if Player.Oil() < keeper:Price() then return dialog.TellRefused() end
  Keepers.Upgrade(keeper)
end

function dialog.Shown() return keeper end

function dialog.CanUpgrade() return not keeper:IsGrown() and Player.Oil() >= keeper:Price() end

function dialog.TellRefused() dialog.Tell(T("灯油不够了，去灯塔里收一些吧")) end

--- In place of what the keeper gained, which stands where short notices do.
function dialog.Tell(notice)
  MessageBox2.Init()
  MessageBox.ShowLableTips(notice)
end

--- The keeper cheers, and what they gained flies out beside them.
function dialog.ShowGain(changed)
  if changed ~= keeper then return end
  dialog.ShowStrength()
  dialog.model:SetAnimator("win ture")
  if calm then calm:stop() end
  calm = Timer.new(function() dialog.model:SetAnimator("win false") end, CheerSeconds)
  MessageBox2.Init() -- those of the level before
  for _, gain in ipairs { T("灯火 +%d", keeper.about.hpup), T("攻击 +%d", keeper.about.atvalueup), T("守护 +%d", keeper.about.dfvalueup) } do
    MessageBox2.ShowUIPop(gain, dialog.gains, 0, SeaGreen)
  end
  -- Sparks on the level; they end by themselves.
  uiext.UIEffectLayer.instance:Add("fx/ui_gain", dialog.level.Object, AtRest, Whole, Upright, nil, true, GainSeconds)
end
