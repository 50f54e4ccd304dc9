-- Opens and closes dialogs, and answers what the client's interface asks.

local Bag = require "Jaxo/model/Bag"
local Friends = require "Jaxo/model/Friends"
local Harvest = require "Jaxo/model/Harvest"
local Hearing = require "service/Hearing"
local Home = require "Jaxo/scene/Home"
local Keepers = require "Jaxo/model/Keepers"
local Shop = require "Jaxo/model/Shop"
local Signal = require "service/Signal"
local T = require("service/Language").Text
local Travel = require "service/Travel"
local ShowDialogData = zub.ui.ctrl.ShowDialogData

UIController = {}

local Main = 1 -- the layer of main screens, which lies below all others

-- What a dialog needs beyond the usual, by its controller.
local settings = {
  Zub_LoginCtrl = { fullscreen = true },
  NewKeeperCtrl = { fullscreen = true },
  Jaxo_MainUICtrl = { layerType = Main },
  zub_ReconnectViewCtrl = { layerType = 4, noStack = true },
  StoryCtrl = { layerType = 3 },
  GuideStepsCtrl = { layerType = 3, noStack = true },
  KeeperListCtrl = { fullscreen = true, delayDestroyTm = 10 },
  ChartCtrl = { layerType = Main },
  LineUpCtrl = { layerType = Main },
  BattleCtrl = { layerType = Main },
  KeeperPageCtrl = { fullscreen = true },
  BagCtrl = { fullscreen = true },
  ShopCtrl = { fullscreen = true },
}

local ReconnectView = "denglujiemian/zub_ReconnectView"

-- Rows of SoundConfig. Taps sound by themselves.
local Opened, Closed, Gained, Refused = 1, 2, 3, 4

local Island = "main/Jaxo_MainUI"

local main -- the main screen that the player sees

--- Sent when a place or its main screen has failed and the player comes home: what was to be led from there ends.
UIController.lost = Signal.New()

local function hide(name) Messenger.Broadcast("lua.ui.hide.dialog", name) end

local function controllerOf(name) return name:match("[^/]+$") .. "Ctrl" end

--- Whether a main screen can be used: its script has made it ready.
local function isReady(name)
  local controller = _G[controllerOf(name)]
  return controller and controller.done and controller.done.Awake and controller.done.OnCreate
end

--- Notes which of a main screen's beginnings run to their end.
local function watch(controller)
  controller.done = {}
  for _, step in ipairs { "Awake", "OnCreate" } do
    local run = controller[step] or function() end
    controller[step] = function(...)
      controller.done[step] = false
      run(...)
      controller.done[step] = true
    end
  end
end

local show

--- The island is there, with all that can be done on it.
local function comeHome()
  show(Island)
  MessageBox.ShowLableTips(T("今晚去不了那里，请稍后再试"))
end

--- One main screen makes way for the next once that can be used. If it cannot, the player comes home.
local function settle(name)
  if isReady(name) then
    if main and main ~= name then hide(main) end
    main = name
  elseif name ~= Island then
    hide(name)
    UIController.lost:Send()
    Home.Enter(comeHome)
  end
end

function show(name, data)
  local shown = ShowDialogData.New()
  shown.data = data
  Messenger.Broadcast("ui.show.dialog", name, shown)
  if (settings[controllerOf(name)] or {}).layerType == Main then settle(name) end
end

local function sounding(id) return function() UIController.OnPlayAudio(id) end end

function UIController.Init(layer)
  UIController.layer = layer
  Harvest.taken:Add(sounding(Gained))
  Bag.gained:Add(UIController.ShowGains)
  Bag.refused:Add(sounding(Refused))
  Shop.refused:Add(sounding(Refused))
  Friends.made:Add(function(person) MessageBox.ShowLableTips(T("%s 和你成了朋友", LuaUtil.AsTyped(person.name))) end)
  Shop.paid:Add(UIController.TellPayment)
  Keepers.changed:Add(sounding(Gained))
  Keepers.refused:Add(sounding(Refused))
  Messenger.AddListener("end.of.init.user.data", UIController.EnterGame)
  Messenger.AddListener("gonggaoURL", UIController.Open) -- a link in a notice names a dialog
  Travel.Init(UIController.ReturnHome)
  function CmdHandler.WhenLost() MessageBox.ShowLableTips(T("海上起雾了，请稍等")) end
  function CmdHandler.WhenSlow() MessageBox.ShowLableTips(T("海风很慢，请稍等")) end
  Messenger.AddListener("server.reconnecting", function() show(ReconnectView) end)
  for _, ending in ipairs { "socket.server.connect.success", "net.closesocket" } do
    Messenger.AddListener(ending, function() hide(ReconnectView) end)
  end
end

--- Opens a dialog, for instance "keepers/KeeperPage". Its controller's OnCreate gets `data`. A notice from before goes, so
--- that it hides nothing of what the player reads now.
function UIController.Open(name, data)
  MessageBox.ShowLableTips("")
  UIController.OnPlayAudio(Opened)
  show(name, data)
end

function UIController.Close(name)
  UIController.OnPlayAudio(Closed)
  hide(name)
end

--- Whatever the player does, they see what has come.
function UIController.ShowGains(things)
  UIController.OnPlayAudio(Gained)
  show("bag/Gains", things)
end

--- The player may be anywhere when a payment ends.
function UIController.TellPayment(refusal)
  MessageBox.ShowLableTips(T(refusal or "谢谢惠顾，东西放进行囊了"))
end

function UIController.IsOpen(panel) return UIController.layer:DialogIsExistBol(panel) end

local function leaveLogin()
  Messenger.Broadcast("close.versioncheck") -- it may still lie below the login
  hide("denglu/NewKeeper")
  hide("denglu/Servers")
  hide("denglu/Zub_Login")
end

--- The login makes way for the main screen as soon as the island is there; who has just got a name hears its story before.
--- Who comes back after a lost connection keeps what is open.
function UIController.EnterGame()
  if UIController.IsOpen("story") or not UIController.IsOpen("zub_login") then return end
  local isNew = UIController.IsOpen("new_keeper")
  Home.Enter(function()
    local function begin() show(Island) end
    if isNew then return show("story/Story", { name = "first_light", whenCovered = leaveLogin, whenOver = begin }) end
    begin()
    leaveLogin()
  end)
end

--- The way to a place has failed, and the client shows the island instead.
function UIController.ReturnHome()
  UIController.lost:Send()
  Home.Show()
  comeHome()
end

--- Asked once for each controller, when its script has been read.
function UIController.GetUIConfig(controller)
  local own, dialog = settings[controller], _G[controller]
  if dialog then Hearing.Give(dialog) end
  if dialog and own and own.layerType == Main then watch(dialog) end
  return own
end

function UIController.OnPlayAudio(id)
  local sound = ConfigAsset.GetById("SoundConfig", id)
  if sound then Messenger.Broadcast("audio.play.lua.sound", { fileName = sound.name, delay = 0, type = 0, volume = sound.volume }) end
end
